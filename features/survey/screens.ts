import { defineMenuScreens, defineScreens } from '#/core/navigation/screens';
import type { Id } from '#/core/values/Id';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import { notAvailableYet } from '#/ui/page/NotAvailableYet';

export const surveyScreens = defineScreens({
  GetAreaScreen: { title: 'Site Survey', header: 'bar', backLabel: true, component: notAvailableYet },
  SiteSurveyScreen: { title: 'Site Survey', header: 'bar', backLabel: true, component: notAvailableYet },
  SiteSurveyCustomerDetails: { title: 'Site Survey', header: 'bar', backLabel: true, component: notAvailableYet },
  SiteSurveySupplyScreen: { title: 'Site Survey', header: 'bar', backLabel: true, component: notAvailableYet },
  SiteSurveySummaryArea: { title: 'Site Survey Summary', header: 'bar', backLabel: true, component: notAvailableYet },
  SiteSurvey: { title: 'Site Survey', header: 'bar', component: notAvailableYet },
  SiteSurveyStep1Customer: {
    title: 'Site Survey 1/4:Customer',
    header: 'bar',
    backLabel: true,
    component: notAvailableYet,
  },
  SiteSurveyStep2Roof: { title: 'Site Survey 2/4:Roof', header: 'bar', backLabel: true, component: notAvailableYet },
  SiteSurveyStep3Electric: {
    title: 'Site Survey 3/4:Electrical Inte...',
    header: 'bar',
    backLabel: true,
    component: notAvailableYet,
  },
  SiteSurveyStep4BillAndTariff: {
    title: 'Site Survey 4/4:Bill & Tariff',
    header: 'bar',
    backLabel: true,
    component: notAvailableYet,
  },
  SiteSurveySummary: { title: 'Customize Survey Summary', header: 'bar', backLabel: true, component: notAvailableYet },
});

export const surveyMenuScreens = defineMenuScreens({ MySavedSurvey: notAvailableYet });

/** How a quick survey was started. */
type SurveyStart = {
  isFromScreen?: { name: string; isConnected?: boolean | null };
  isFromEdit?: boolean;
  isFromAdd?: boolean;
  isFromProject?: boolean;
};

type BuildingParams = StageScreenParams<'projectId'> & { buildingId: Id };

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    /** A quick survey, or with a project and a building the roof of that building. */
    GetAreaScreen: (SurveyStart & Partial<BuildingParams> & { buildingName?: string | null }) | undefined;
    SiteSurveyScreen: SurveyStart | undefined;
    SiteSurveyCustomerDetails: object | undefined;
    SiteSurveySupplyScreen: object | undefined;
    SiteSurveySummaryArea: object | undefined;
    SiteSurvey: StageScreenParams<'projectId'>;
    SiteSurveyStep1Customer: BuildingParams;
    SiteSurveyStep2Roof: object | undefined;
    SiteSurveyStep3Electric: object | undefined;
    SiteSurveyStep4BillAndTariff: object | undefined;
    SiteSurveySummary: object | undefined;
  }
}
