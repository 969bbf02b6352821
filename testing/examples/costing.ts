import { addressData } from './addressData';
import type { Examples } from './Examples';

export const costing = {
  Commercial: { PROJECT_ID: 4711 },
  TandC: { PROJECT_ID: 4711 },
  EstimationDetails: { addressData, from: 'PickLocation' },
  CustomizedReport: { proj_id: 4711 },
} satisfies Examples;
