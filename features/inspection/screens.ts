import { defineScreens } from '#/core/screens';
import type { Permissions } from '#/core/store/records';
import { Qmr_PmKusumB } from './Qmr_PmKusumB';
import { QMRScreen } from './QMRScreen';

export const inspectionScreens = defineScreens({
  QMRScreen: { title: 'QMSR', header: 'bar', component: () => QMRScreen },
  Qmr_PmKusumB: { header: 'bar', backLabel: true, component: () => Qmr_PmKusumB },
});

declare module '#/core/screens' {
  interface ScreenParams {
    QMRScreen: { projectId: string | number; permissions?: Permissions };
    Qmr_PmKusumB: { PROJECT_ID: string | number };
  }
}
