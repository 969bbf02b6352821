import { addressData } from './addressData';
import type { Examples } from './Examples';

export const costing = {
  Commercial: { PROJECT_ID: 4712 },
  AddMore: {
    PROJECT_ID: 4711,
    isFrom: 4,
    additionalData: 1,
    epcType: 2,
    projectCapacity: 4.4,
    equipment: { breakup_id: 5, category_id: 10005, item_code: 'CAB-DC-4', units: '30', price: '52' },
  },
  EditEquipment: { name: 'PV Modules' },
  CommercialAssumptions: { PROJECT_ID: 4711 },
  CustomizeFinancialSummary: { PROJECT_ID: 4712 },
  TechnoCommercial: { PROJECT_ID: 4711 },
  TandC: { PROJECT_ID: 4711 },
  EstimationDetails: { addressData, from: 'PickLocation' },
  CustomizedReport: { proj_id: 4711 },
  Assumptions: { proj_id: 4711 },
} satisfies Examples;
