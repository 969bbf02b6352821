import { defineScreens } from '#/core/navigation/screens';
import { notAvailableYet } from '#/ui/page/NotAvailableYet';

export const executionScreens = defineScreens({
  ExecutionScreen: { title: 'Execution', header: 'bar', component: notAvailableYet },
  SerialNumberScreen: { title: 'Serial Number', header: 'bar', backLabel: true, component: notAvailableYet },
  ScanScreen: { title: 'Scan ', header: 'bar', backLabel: true, component: notAvailableYet },
  ScannedBarcodeScreen: { title: 'ScannedBarcode ', header: 'bar', backLabel: true, component: notAvailableYet },
  AssignScreen: { title: 'Assign', header: 'bar', backLabel: true, component: notAvailableYet },
  AssignedChecklistsScreen: { title: 'AssignScreen ', header: 'bar', backLabel: true, component: notAvailableYet },
  AssignedChecklistDisplayScreen: {
    title: 'AssignedCheckList ',
    header: 'bar',
    backLabel: true,
    component: notAvailableYet,
  },
  SelectQuorviRegisterInstallerScreen: { header: 'bar', component: notAvailableYet },
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    ExecutionScreen: object | undefined;
    SerialNumberScreen: object | undefined;
    ScanScreen: object | undefined;
    ScannedBarcodeScreen: object | undefined;
    AssignScreen: object | undefined;
    AssignedChecklistsScreen: object | undefined;
    AssignedChecklistDisplayScreen: object | undefined;
    SelectQuorviRegisterInstallerScreen: object | undefined;
  }
}
