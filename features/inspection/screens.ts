import { defineScreens } from '#/core/navigation/screens';
import type { Permissions } from '#/core/store/records';
import type { Id } from '#/core/values/Id';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import { notAvailableYet } from '#/ui/page/NotAvailableYet';
import { Qmr_PmKusumB } from './Qmr_PmKusumB';
import { QMRScreen } from './QMRScreen';

export const inspectionScreens = defineScreens({
  QMRScreen: { title: 'QMSR', header: 'bar', component: () => QMRScreen },
  Qmr_PmKusumB: { header: 'bar', backLabel: true, component: () => Qmr_PmKusumB },
  Cables: { header: 'bar', component: notAvailableYet },
  ESignature: { header: 'none', component: notAvailableYet },
  SolarRooftopInspection2: { title: 'Solar Rooftop Inspection', header: 'bar', component: notAvailableYet },
  ProjectDetailsInspection: { title: 'Project Details', header: 'bar', component: notAvailableYet },
  SolarRooftopInspection: { title: 'Solar Rooftop Inspection', header: 'bar', component: notAvailableYet },
  InspectionFilter: { title: 'Filter By', header: 'bar', component: notAvailableYet },
  Inverter: { header: 'bar', component: notAvailableYet },
  OptionCard: { header: 'bar', backLabel: true, component: notAvailableYet },
  PvModules: { title: 'Pv Modules', header: 'bar', backLabel: true, component: notAvailableYet },
  MMS: { title: 'Module Mounting Structure (MMS)', header: 'bar', backLabel: true, component: notAvailableYet },
  DCDB: { header: 'bar', backLabel: true, component: notAvailableYet },
  ACDB: { header: 'bar', backLabel: true, component: notAvailableYet },
  PerformanceRatio: {
    title: 'Performance Ratio of the System',
    header: 'bar',
    backLabel: true,
    component: notAvailableYet,
  },
  Earthing: { header: 'bar', backLabel: true, component: notAvailableYet },
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    QMRScreen: StageScreenParams<'projectId'>;
    Qmr_PmKusumB: { PROJECT_ID: Id };
    Cables: object | undefined;
    ESignature: object | undefined;
    /** The id is empty while there is no report. */
    SolarRooftopInspection2: { inspectionId: Id; permissions?: Permissions };
    /** A new report for a project, or a report by its id, which is empty for a new one without a project. */
    ProjectDetailsInspection:
      | (StageScreenParams<'projectId'> & { inspectionId?: undefined })
      | { inspectionId: Id; projectId?: undefined };
    /** What the filter hands back. */
    SolarRooftopInspection:
      | Partial<Record<'selectedInstaller' | 'selectedUser' | 'selectedInspectionStatus', { id: Id } | null>>
      | undefined;
    InspectionFilter: object | undefined;
    Inverter: object | undefined;
    OptionCard: object | undefined;
    PvModules: object | undefined;
    MMS: object | undefined;
    DCDB: object | undefined;
    ACDB: object | undefined;
    PerformanceRatio: object | undefined;
    Earthing: object | undefined;
  }
}
