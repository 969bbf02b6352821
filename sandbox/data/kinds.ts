// The fixed lists by which enquiries, leads and projects are told apart.

export const categories = [
  { id: 3001, name: 'Residential' },
  { id: 3002, name: 'Industrial' },
  { id: 3003, name: 'Commercial' },
  { id: 3004, name: 'Government' },
  { id: 3005, name: 'Agriculture' },
] as const;
export type Category = (typeof categories)[number];

export const projectTypes = [
  { id: 14001, name: 'Rooftop' },
  { id: 14002, name: 'Ground Mounted' },
  { id: 14003, name: 'Solar Pump' },
  { id: 14009, name: 'Rooftop with Battery' },
];

/** In the order in which a project goes through them. */
export const stages = [
  { id: 1, name: 'Customer Details' },
  { id: 8, name: 'Site Survey' },
  { id: 11, name: 'Proposal' },
  { id: 12, name: 'Work Order' },
  { id: 13, name: 'Execution' },
  { id: 14, name: 'Commissioning' },
] as const;
export type Stage = (typeof stages)[number]['name'];

/** Of an enquiry or a lead. Forms know them by `id`, the dashboard and the lists' filters by `number`. */
export const leadStatuses = [
  { id: 'open', number: 1, name: 'Open' },
  { id: 'in_progress', number: 2, name: 'In Progress' },
  { id: 'converted', number: 3, name: 'Converted to Project' },
  { id: 'over_due', number: 4, name: 'Over Due' },
  { id: 'lost', number: 5, name: 'Enquiry Lost' },
  { id: 'not_interested', number: 6, name: 'Not Interested' },
  { id: 'not_qualified', number: 7, name: 'Not Qualified' },
] as const;
export type LeadStatus = (typeof leadStatuses)[number]['id'];

export const priorities = [
  { id: 1, name: 'High' },
  { id: 2, name: 'Medium' },
  { id: 3, name: 'Low' },
];

export const sources = [
  { id: 1, name: 'Reference' },
  { id: 2, name: 'Exhibition' },
  { id: 3, name: 'Blind Visit' },
  { id: 4, name: 'Website' },
  { id: 5, name: 'Telephone Call' },
  { id: 6, name: 'Newspaper' },
  { id: 7, name: 'Other' },
];
