import { defineScreens } from '#/core/navigation/screens';
import { notAvailableYet } from '#/ui/page/NotAvailableYet';

export const monitoringScreens = defineScreens({
  GenerationMonitoringScreen: {
    title: 'Generation Monitoring',
    header: 'bar',
    backLabel: true,
    component: notAvailableYet,
  },
  PalviDashboard: { header: 'none', component: notAvailableYet },
  CreatePalviProject: { header: 'bar', component: notAvailableYet },
  DataLoggerList: { header: 'bar', component: notAvailableYet },
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    GenerationMonitoringScreen: object | undefined;
    PalviDashboard: object | undefined;
    CreatePalviProject: object | undefined;
    DataLoggerList: object | undefined;
  }
}
