import { asText } from '#/core/values/conversions';
import type { LeadDrillDown, ReturnedFilters } from '#/domain/projects/listParams';
import { filterFields } from '#/ui/filters/serverGroups';

export const noQuickLinks = {
  payment_milestone_pending: '0',
  proposal_quick_link: '0',
  workorder_quick_link: '0',
  shadow_quick_link: '0',
};

/** One page of the company's own leads. The dashboard's status is `leadstatus`; the filter's own is `lead_status`. */
export function leadFields(page: string, search: string, params: LeadDrillDown & ReturnedFilters) {
  const drillDown = {
    project_status: asText(params.dashboradFilterIDs),
    data_logger: asText(params.dataloggerDashboardLead),
    leadstatus: asText(params.dashboradMyLeadsIDs),
  };
  return {
    page,
    tabSelected: 'Leads',
    project_filter_type: '1',
    proj_name: search,
    ...noQuickLinks,
    ...filterFields(params.selectedFilters),
    ...Object.fromEntries(Object.entries(drillDown).filter(([, value]) => value !== '')),
  };
}
