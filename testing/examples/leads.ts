import type { Examples } from './Examples';

export const leads = {
  CreateNewEnquiry: { isEditLead: 1, isInquiry: 903 },
  LeadFormScreen: { leadid: '401' },
  LeadFilterScreen: { onGoBack: () => {} },
  ProposalLead: { lead_id: 401 },
  ModuleInverterMake: { lead_id: 401, type: 'module', onGoBack: () => {}, selectedItems: [{ id: 2 }] },
} satisfies Examples;
