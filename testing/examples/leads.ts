import type { Examples } from './Examples';

export const leads = {
  ProposalLead: { lead_id: 4711 },
} satisfies Examples;
