import { branches } from '../branches';
import { coworkers } from '../coworkers';
import { categories, dateRanges, projectTypes, schemes } from '../kinds';

/** What the dashboard's numbers can be narrowed to. */
export const filterLists = {
  TypesOfProjects: projectTypes,
  coworkerlist: coworkers,
  branchlist: branches,
  categoryTypeList: categories,
  schemeList: schemes,
  dateRange: dateRanges,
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
