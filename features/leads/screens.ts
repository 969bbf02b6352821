import { defineScreens } from '#/core/navigation/screens';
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
    CreateNewEnquiry: object | undefined;
    LeadListScreen: object | undefined;
    LeadFormScreen: object | undefined;
    LeadFilterScreen: object | undefined;
    ProposalLead: object | undefined;
    ModuleInverterMake: object | undefined;
  }
}
