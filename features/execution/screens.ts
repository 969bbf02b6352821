import { defineScreens } from '#/core/navigation/screens';
import type { Id } from '#/core/values/Id';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import { AssignedChecklistDisplayScreen } from './checklists/AssignedChecklistDisplayScreen';
import { AssignedChecklistsScreen } from './checklists/AssignedChecklistsScreen';
import type { Assignment, InstallerList, RegisteredInstaller } from './checklists/assignment';
import { AssignScreen } from './checklists/AssignScreen';
import type { AssignedChecklistGroup } from './checklists/progress';
import { SelectQuorviRegisterInstallerScreen } from './checklists/SelectQuorviRegisterInstallerScreen';
import { ExecutionScreen } from './ExecutionScreen';
import { ScannedBarcodeScreen } from './serials/ScannedBarcodeScreen';
import { ScanScreen } from './serials/ScanScreen';
import { SerialNumberScreen } from './serials/SerialNumberScreen';

export const executionScreens = defineScreens({
  ExecutionScreen: { title: 'Execution', header: 'bar', component: () => ExecutionScreen },
  SerialNumberScreen: { title: 'Serial Number', header: 'bar', backLabel: true, component: () => SerialNumberScreen },
  ScanScreen: { title: 'Scan ', header: 'bar', backLabel: true, component: () => ScanScreen },
  ScannedBarcodeScreen: {
    title: 'ScannedBarcode ',
    header: 'bar',
    backLabel: true,
    component: () => ScannedBarcodeScreen,
  },
  AssignScreen: { title: 'Assign', header: 'bar', backLabel: true, component: () => AssignScreen },
  AssignedChecklistsScreen: {
    title: 'AssignScreen ',
    header: 'bar',
    backLabel: true,
    component: () => AssignedChecklistsScreen,
  },
  AssignedChecklistDisplayScreen: {
    title: 'AssignedCheckList ',
    header: 'bar',
    backLabel: true,
    component: () => AssignedChecklistDisplayScreen,
  },
  SelectQuorviRegisterInstallerScreen: { header: 'bar', component: () => SelectQuorviRegisterInstallerScreen },
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    ExecutionScreen: StageScreenParams<'projectId'> & {
      activeFragment?: 'Installation' | 'Documentation' | 'AssignTask';
    };
    /** The one title that is given tells the group of equipment. */
    SerialNumberScreen: StageScreenParams<'projectId'> & {
      milestoneId?: Id;
      pvSerialNumberTittle?: string;
      inverterSerialNumberTittle?: string;
      othersSerialNumberTittle?: string;
    };
    /** `scannerData` is a code that has been read already. */
    ScanScreen: { projectId: Id; milestoneId?: Id; scannerData?: string };
    ScannedBarcodeScreen: { projectId: Id };
    AssignScreen: Assignment;
    AssignedChecklistsScreen: StageScreenParams<'projectId'> & { item: AssignedChecklistGroup };
    AssignedChecklistDisplayScreen: { projectId: Id };
    SelectQuorviRegisterInstallerScreen: {
      installerList: InstallerList;
      onGoBack: (installer: RegisteredInstaller | undefined) => void;
    };
  }
}
