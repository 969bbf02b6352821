import { defineMenuScreens, defineScreens } from '#/core/navigation/screens';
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

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    GetAreaScreen: object | undefined;
    SiteSurveyScreen: object | undefined;
    SiteSurveyCustomerDetails: object | undefined;
    SiteSurveySupplyScreen: object | undefined;
    SiteSurveySummaryArea: object | undefined;
    SiteSurvey: object | undefined;
    SiteSurveyStep1Customer: object | undefined;
    SiteSurveyStep2Roof: object | undefined;
    SiteSurveyStep3Electric: object | undefined;
    SiteSurveyStep4BillAndTariff: object | undefined;
    SiteSurveySummary: object | undefined;
  }
}
