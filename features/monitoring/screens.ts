import type { AddressRecord } from '#/core/geo/addressRecord';
import { defineScreens } from '#/core/navigation/screens';
import type { Id } from '#/core/values/Id';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import { PalviDashboard } from './dashboard/PalviDashboard';
import { CreatePalviProject } from './form/CreatePalviProject';
import { DataLoggerList } from './list/DataLoggerList';
import { GenerationMonitoringScreen } from './plant/GenerationMonitoringScreen';

export const monitoringScreens = defineScreens({
  GenerationMonitoringScreen: {
    title: 'Generation Monitoring',
    header: 'bar',
    backLabel: true,
    component: () => GenerationMonitoringScreen,
  },
  PalviDashboard: { header: 'none', component: () => PalviDashboard },
  CreatePalviProject: { header: 'bar', component: () => CreatePalviProject },
  DataLoggerList: { header: 'bar', component: () => DataLoggerList },
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    /** Without parameters the user chooses the project. */
    GenerationMonitoringScreen:
      | (StageScreenParams<'projectId'> & { from: 'ProjectDetails' | 'DataLoggerList'; isInvertorConnected?: unknown })
      | undefined;
    PalviDashboard: undefined;
    /** A new plant at a picked place, or a stored one to edit. */
    CreatePalviProject: { addressData: AddressRecord; from: 'PickLocation' } | { project_id: Id; IS_EDIT: 'IS_EDIT' };
    DataLoggerList: { active?: '1'; inActive?: '0' } | undefined;
  }
}
