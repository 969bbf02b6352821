import { rupees } from '#/core/values/amounts';
import { asText } from '#/core/values/conversions';
import type { Loose } from '#/core/values/Loose';
import type { Details } from './record';

type DetailLine = [label: string, field: string, shown?: (value: Loose) => Loose];

/** The labels with their values. What is missing, empty or zero reads "-". */
export const linesOf = (table: DetailLine[], details: Details | null | undefined) =>
  table.map(([label, field, shown = value => value]): [string, Loose] => [label, shown(details?.[field]) || '-']);

export const leadDetails: DetailLine[] = [
  ['Name', 'name'],
  ['Mobile', 'mobile'],
  ['Email', 'email'],
  ['PV Capacity (kW)', 'pv_capacity'],
  ['Category', 'category'],
  ['Address', 'address'],
  ['Pincode', 'pincode'],
  ['State', 'state'],
  ['District', 'district'],
  ['Status of Lead', 'status_of_lead'],
  ['Source of Lead', 'source_of_lead'],
  ['Discom', 'discom'],
  ['Assign Branch', 'assign_branch', name => asText(name).trim()],
];

export const projectDetails: DetailLine[] = [
  ['Last Action Performed', 'last_action_performed'],
  ['Modified At', 'modified_at'],
  ['Modified By', 'modified_by'],
];

export const commercialDetails: DetailLine[] = [
  ['Project Type', 'project_type'],
  ['PV Capacity (kW)', 'pv_capacity'],
  ['EPC Type', 'epc_type'],
  ['System Cost', 'project_system_cost'],
  ['Net Payable by Client', 'net_payable_by_client_after_subsidy'],
  ['Additional Price', 'additional_price'],
  ['Special Provision', 'special_provision'],
  ['INC Amount', 'inc_amount'],
  ['Discount', 'discount'],
  ['Subsidy Amount', 'subsidy_amount'],
];

export const workOrderDetails: DetailLine[] = [
  ['Date', 'date'],
  ['W.O. No', 'wo_no'],
  ['Advanced Received', 'advanced_received', amount => rupees(amount || 0)],
  ['Applicant Name', 'applicant_name'],
  ['Net Payable (After Subsidy)', 'net_payable_after_subsidy'],
  ['Application Submitted Date', 'application_submitted_date'],
];

export const dispatchDetails: DetailLine[] = [
  ['Category', 'category'],
  ['Manufacturer', 'manufacturer'],
  ['Rating', 'rating'],
  ['Ordered Qty', 'ordered_quantity'],
  ['Return Qty', 'return_quantity'],
  ['Balance Qty', 'balance_quantity'],
  ['Dispatched Qty', 'dispatched_quantity'],
  ['Due Date', 'due_date'],
  ['Actual Date', 'actual_date'],
  ['Payment Completed', 'payment_completed'],
  ['Description', 'description'],
];
