import { defineScreens } from '#/core/navigation/screens';
import { notAvailableYet } from '#/ui/page/NotAvailableYet';
import { getResponsiveFontSize } from '#/ui/theme/responsive';

export const costingScreens = defineScreens({
  Assumptions: { header: 'bar', component: notAvailableYet },
  EstimationDetails: { title: 'Estimation Details', header: 'bar', component: notAvailableYet },
  CustomizedReport: { title: 'Customized Report', header: 'bar', component: notAvailableYet },
  TandC: { title: 'Terms and Conditions', header: 'bar', component: notAvailableYet },
  EditEquipment: { title: 'Edit Equipment', header: 'bar', component: notAvailableYet },
  Commercial: {
    title: 'Commercial 1 : Costing',
    header: 'bar',
    titleSize: getResponsiveFontSize(16),
    component: notAvailableYet,
  },
  AddMore: { title: 'Add Equipment', header: 'bar', component: notAvailableYet },
  CommercialAssumptions: {
    title: 'Commercial 2: Assumptions',
    header: 'bar',
    titleSize: getResponsiveFontSize(16),
    component: notAvailableYet,
  },
  CustomizeFinancialSummary: {
    title: 'Customize Financial Summary',
    header: 'bar',
    titleSize: getResponsiveFontSize(18),
    component: notAvailableYet,
  },
  TechnoCommercial: {
    title: 'Techno Commercial Summary',
    header: 'bar',
    titleSize: getResponsiveFontSize(16),
    component: notAvailableYet,
  },
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    Assumptions: object | undefined;
    EstimationDetails: object | undefined;
    CustomizedReport: object | undefined;
    TandC: object | undefined;
    EditEquipment: object | undefined;
    Commercial: object | undefined;
    AddMore: object | undefined;
    CommercialAssumptions: object | undefined;
    CustomizeFinancialSummary: object | undefined;
    TechnoCommercial: object | undefined;
  }
}
