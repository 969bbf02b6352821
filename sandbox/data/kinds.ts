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

/** Of an enquiry or a lead. The dashboard knows them by `number`; "Customer Lead" has names of its own. */
export const leadStatuses = [
  { id: 'open', number: 1, name: 'Open', asLead: { id: 'still_a_lead', name: 'Still a Lead' } },
  { id: 'in_progress', number: 2, name: 'In Progress', asLead: { id: 'in_progress', name: 'In Progress' } },
  {
    id: 'converted',
    number: 3,
    name: 'Converted to Project',
    asLead: { id: 'convert_enquiry', name: 'Converted to Project' },
  },
  { id: 'over_due', number: 4, name: 'Over Due', asLead: { id: 'over_due', name: 'Over Due' } },
  { id: 'lost', number: 5, name: 'Enquiry Lost', asLead: { id: 'archived', name: 'Lead Lost' } },
  { id: 'not_interested', number: 6, name: 'Not Interested', asLead: { id: 'not_intrested', name: 'Not Intrested' } },
  { id: 'not_qualified', number: 7, name: 'Not Qualified', asLead: { id: 'not_qualified', name: 'Not Qualified' } },
] as const;
export type LeadStatus = (typeof leadStatuses)[number]['id'];

export const priorities = [
  { id: 1, name: 'High' },
  { id: 2, name: 'Medium' },
  { id: 3, name: 'Low' },
];

export const sources = [
  { id: 1, name: 'Cold Calling' },
  { id: 2, name: 'Reference' },
  { id: 3, name: 'Blind Visit' },
  { id: 4, name: 'Website' },
  { id: 5, name: 'Telephone Call' },
  { id: 6, name: 'Newspaper' },
  { id: 7, name: 'Other' },
];

export const schemes = [
  { id: 0, name: 'Rural' },
  { id: 1, name: 'City' },
  { id: 2, name: 'PM Riror Ghar' },
];

export const businessModels = [
  { id: 1, name: 'CAPEX' },
  { id: 2, name: 'OPEX' },
];

export const meterings = [
  { id: 1, name: 'Net Metering' },
  { id: 2, name: 'Gross Metering' },
  { id: 3, name: 'Behind the Meter' },
];

export const followUpStatuses = [
  { id: 1, name: 'Open' },
  { id: 2, name: 'Reschedule' },
  { id: 3, name: 'Close' },
  { id: 0, name: 'All' },
];

export const followUpCategories = [
  { id: 1, name: 'Call' },
  { id: 2, name: 'Meeting' },
  { id: 3, name: 'Site Visit' },
  { id: 4, name: 'Payment Reminder' },
];

export const timeSlots = [
  { id: 1, name: '08:00 AM - 10:00 AM' },
  { id: 2, name: '10:00 AM - 12:00 PM' },
  { id: 3, name: '12:00 PM - 02:00 PM' },
  { id: 4, name: '02:00 PM - 04:00 PM' },
  { id: 5, name: '04:00 PM - 06:00 PM' },
  { id: 6, name: '06:00 PM - 08:00 PM' },
];

export const dateRanges = [
  { id: 1, name: 'Today' },
  { id: 2, name: 'Yesterday' },
  { id: 3, name: 'Last 7 days' },
  { id: 4, name: 'This Month' },
  { id: 5, name: 'This Year' },
  { id: 6, name: 'Custom Range' },
];
