import type { AddressRecord } from '#/core/geo/addressRecord';
import { defineScreens } from '#/core/navigation/screens';
import type { Id } from '#/core/values/Id';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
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
