import { branches } from '../branches';
import { coworkers } from '../coworkers';
import { categories, dateRanges, projectTypes, schemes } from '../kinds';

type Narrowing = { field: string; choices: readonly { id: number; name: string }[]; shares: number[] };

/** What the dashboard's numbers can be narrowed to, with the share of them that remains for each choice. */
export const narrowings: Record<string, Narrowing> = {
  TypesOfProjects: { field: 'para_project_type_id', choices: projectTypes, shares: [0.75, 0.1, 0.1, 0.05] },
  coworkerlist: { field: 'created_by', choices: coworkers, shares: [0.4, 0.3, 0.15, 0.05, 0.1, 0] },
  branchlist: { field: 'branch_id', choices: branches, shares: [0.6, 0.3, 0.1] },
  categoryTypeList: { field: 'customer_type', choices: categories, shares: [0.5, 0.2, 0.15, 0.1, 0.05] },
  schemeList: { field: 'scheme_id', choices: schemes, shares: [0.1, 0.4, 0.5] },
  dateRange: { field: 'date_range_id', choices: dateRanges, shares: [0.02, 0.03, 0.1, 0.3, 0.9, 0.2] },
};

// The steps of an application in the state's portal and in the national one.
export const portalBlocks = [
  'DocumentVerified',
  'DiscomLetter',
  'FeasibilityApproved',
  'CEIApproval',
  'WorkExecution',
  'CEIInspection',
  'MeterInstallation',
  'SubsidyClaimed',
];
export const nationalBlocks = [
  'ConsumerRegisterd',
  'ApplicationSubmission',
  'FeasibilityApprove',
  'VendorSelection',
  'WorkStart',
  'SolarInstallationDetails',
  'Inspection',
  'ProjectCommission',
  'SubsidyRequest',
  'SubsidyDisbursal',
];
