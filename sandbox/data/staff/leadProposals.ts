import { table } from '../../engine/table';

export type LeadProposal = {
  leadId: number;
  /** The editable texts, under the names of the request. */
  texts: Record<string, string>;
  /** In rupees. */
  discount: number;
  items: { description: string; rate: number; discount: number }[];
  moduleMakes: number[];
  inverterMakes: number[];
};

/** Only the lead 401 has been priced. */
export const leadProposals = table<LeadProposal>('leadProposals', () => [
  {
    leadId: 401,
    texts: {
      pv_ac_capacity: '3',
      module_output_warranty: '25',
      manufacturing_defects_warranty: '10',
      inverter_warranty: '7',
      performance_description: '90% of the rated output for ten years, 80% for twenty-five.',
      payment_terms: '30% with the order, 60% on delivery, 10% on commissioning.',
    },
    discount: 2500,
    items: [{ description: 'Raised structure, 2 m', rate: 12000, discount: 1000 }],
    moduleMakes: [2],
    inverterMakes: [],
  },
]);
