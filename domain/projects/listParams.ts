import type { Id } from '#/core/values/Id';
import type { SelectedFilter, ServerFilterGroup } from '#/ui/filters/serverGroups';

/** How the statistics narrow the list of projects to what they counted. */
export type ProjectDrillDown = { projectStage?: Id; orderConfirmId?: Id; datalogger?: '1'; dashboradMyLeadsIDs?: Id };

/** The same for the list of leads. */
export type LeadDrillDown = { dashboradMyLeadsIDs?: Id; dashboradFilterIDs?: Id; dataloggerDashboardLead?: '1' };

/** What the filter screen hands back to either list. */
export type ReturnedFilters = {
  selectedFilters?: SelectedFilter[];
  filterListResponse?: ServerFilterGroup[];
  clearFilters?: true;
};

/** What a tapped project of the installer's list is wanted for. */
export type QuickLinkMode =
  | ''
  | 'proposal'
  | 'workorder'
  | 'payments'
  | 'schedule_visit'
  | 'shadow_analysis'
  | 'requestPayments'
  | 'HomeScreen'
  | 'PaymentLog'
  | 'HelpDeskScreen';

/** The same for the customer's list. */
export type MyProjectsMode =
  | 'project_upload'
  | 'site_survey'
  | 'project_document'
  | 'project_info'
  | 'schedule_visit'
  | 'HomeScreen';
