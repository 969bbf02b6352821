import type { ScreenName, ScreenParams } from '#/core/screens';
import { noFilters } from '#/features/home/dashboard/filters';

type NeedsParams = { [Name in ScreenName as undefined extends ScreenParams[Name] ? never : Name]: ScreenParams[Name] };

/** Parameters with which the screens that need some can be opened. */
export const examples: NeedsParams = {
  CustomWebView: { webUrl: 'http://localhost:8090/pages/terms', title: 'Terms' },
  DrawingScreen: { onGoBack: () => {} },
  ImageViewer: { imageList: ['http://localhost:8090/pages/pictures/banner-clean-panels.png'] },
  LastActivityList: { project_id: 4711 },
  MyDashBoardFilter: { FILTERS: noFilters, onGoBack: () => {} },
  PickLocation: { locationFor: 'SolarCalculator' },
  ProjectInformation: { projectId: 4711 },
  ExpenseForm: { PROJECT_ID: 4711, mode: 'add' },
  Expenses: { PROJECT_ID: 4711 },
  Remarks: { PROJECT_ID: 4711 },
  Qmr_PmKusumB: { PROJECT_ID: 4714 },
  QMRScreen: { projectId: 4713 },
  ResetPasswordScreen: { SCREEN_DATA: { email: 'meera@home.example' } },
  VerifyScreen: { SCREEN_DATA: { ScreenName: 'LoginScreen', mobile: '9000000001' } },
};
