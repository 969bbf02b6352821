import { defineScreens } from '#/core/navigation/screens';
import type { Id } from '#/core/values/Id';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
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
    ExecutionScreen: StageScreenParams<'projectId'> & {
      activeFragment?: 'Installation' | 'Documentation' | 'AssignTask';
    };
    /** The one title that is given tells the group of equipment. */
    SerialNumberScreen: {
      projectId: Id;
      milestoneId?: Id;
      pvSerialNumberTittle?: string;
      inverterSerialNumberTittle?: string;
      othersSerialNumberTittle?: string;
    };
    /** `scannerData` is a code that has been read already. */
    ScanScreen: { projectId: Id; milestoneId?: Id; scannerData?: string };
    ScannedBarcodeScreen: { projectId: Id };
    AssignScreen: object | undefined;
    AssignedChecklistsScreen: object | undefined;
    AssignedChecklistDisplayScreen: object | undefined;
    SelectQuorviRegisterInstallerScreen: object | undefined;
  }
}
