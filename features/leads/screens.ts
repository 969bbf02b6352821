import { defineScreens } from '#/core/navigation/screens';
import type { Permissions } from '#/core/store/records';
import type { Id } from '#/core/values/Id';
import type { LeadDrillDown, ReturnedFilters } from '#/domain/projects/listParams';
import { LeadFormScreen } from './customerLead/LeadFormScreen';
import type { EnquiryFacts } from './customerLead/values';
import { CreateNewEnquiry } from './enquiry/CreateNewEnquiry';
import { LeadFilterScreen, type LeadFilters } from './list/LeadFilterScreen';
import { LeadListScreen } from './list/LeadListScreen';
import { ModuleInverterMake } from './proposal/ModuleInverterMake';
import type { MakeType, ProposalMake } from './proposal/proposal';
import { ProposalLead } from './proposal/ProposalLead';

export const leadsScreens = defineScreens({
  CreateNewEnquiry: { title: 'Create New Lead', header: 'bar', component: () => CreateNewEnquiry },
  LeadListScreen: { title: 'Leads', header: 'bar', component: () => LeadListScreen },
  LeadFormScreen: { title: 'Customer Lead', header: 'bar', backLabel: true, component: () => LeadFormScreen },
  LeadFilterScreen: { title: 'Lead Filter Screen', header: 'bar', component: () => LeadFilterScreen },
  ProposalLead: { title: 'Proposal Lead', header: 'bar', component: () => ProposalLead },
  ModuleInverterMake: { title: 'Module Inverter Make', header: 'bar', component: () => ModuleInverterMake },
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    /** With `isEditLead` 1 it edits the enquiry whose id is `isInquiry`. */
    CreateNewEnquiry: { isEditLead?: 0 | 1; isInquiry?: Id | null; permissions?: Permissions } | undefined;
    LeadListScreen:
      | (LeadDrillDown & ReturnedFilters & { isQuorviLeads?: boolean; dashboradMyQuorviLeadsIDs?: string })
      | undefined;
    /** With `leadid` it edits that lead; with `isFromEnquiry` 1 it starts from `myleads`. */
    LeadFormScreen: { leadid?: Id; isFromEnquiry?: number; myleads?: EnquiryFacts; inquiry_id?: Id } | undefined;
    LeadFilterScreen: { FILTERS?: Record<string, string>; onGoBack: (filters: LeadFilters) => void };
    ProposalLead: { lead_id: Id; permissions?: Permissions };
    ModuleInverterMake: {
      lead_id: Id;
      type: MakeType;
      onGoBack: (makes: ProposalMake[], type: MakeType) => void;
      selectedItems: ProposalMake[];
    };
  }
}
