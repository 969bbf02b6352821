import type { AddressRecord } from '#/core/geo/addressRecord';
import { defineScreens } from '#/core/navigation/screens';
import type { Id } from '#/core/values/Id';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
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
    /** A new estimate for a picked place, or a stored one to edit. */
    EstimationDetails:
      | { addressData: AddressRecord; from: 'PickLocation' }
      | { addressData: AddressRecord; proj_id: Id; estimationData?: object };
    /** A project whose estimate is loaded, or an estimate to show at once. */
    CustomizedReport: (StageScreenParams<'proj_id'> | { estimationData: object }) & { isFrom?: string };
    TandC: StageScreenParams<'PROJECT_ID'>;
    EditEquipment: object | undefined;
    Commercial: StageScreenParams<'PROJECT_ID'>;
    AddMore: object | undefined;
    CommercialAssumptions: object | undefined;
    CustomizeFinancialSummary: object | undefined;
    TechnoCommercial: object | undefined;
  }
}
