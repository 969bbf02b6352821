import { defineScreens } from '#/core/navigation/screens';
import type { Permissions } from '#/core/store/records';
import type { Id } from '#/core/values/Id';
import type { LeadDrillDown, ReturnedFilters } from '#/domain/projects/listParams';
import { notAvailableYet } from '#/ui/page/NotAvailableYet';

export const leadsScreens = defineScreens({
  CreateNewEnquiry: { title: 'Create New Lead', header: 'bar', component: notAvailableYet },
  LeadListScreen: { title: 'Leads', header: 'bar', component: notAvailableYet },
  LeadFormScreen: { title: 'Customer Lead', header: 'bar', backLabel: true, component: notAvailableYet },
  LeadFilterScreen: { title: 'Lead Filter Screen', header: 'bar', component: notAvailableYet },
  ProposalLead: { title: 'Proposal Lead', header: 'bar', component: notAvailableYet },
  ModuleInverterMake: { title: 'Module Inverter Make', header: 'bar', component: notAvailableYet },
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    /** With `isEditLead` 1 it edits the enquiry whose id is `isInquiry`. */
    CreateNewEnquiry: { isEditLead?: 0 | 1; isInquiry?: Id | null; permissions?: Permissions } | undefined;
    LeadListScreen:
      | (LeadDrillDown & ReturnedFilters & { isQuorviLeads?: boolean; dashboradMyQuorviLeadsIDs?: string })
      | undefined;
    LeadFormScreen: object | undefined;
    LeadFilterScreen: object | undefined;
    ProposalLead: { lead_id: Id };
    ModuleInverterMake: object | undefined;
  }
}
