import { defineScreens } from '#/core/navigation/screens';
import type { Id } from '#/core/values/Id';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import { ESignature } from './ESignature';
import { InspectionFilter } from './InspectionFilter';
import { ProjectDetailsInspection } from './projectDetails/ProjectDetailsInspection';
import { Qmr_PmKusumB } from './Qmr_PmKusumB';
import { QMRScreen } from './QMRScreen';
import type { FilterLists, InspectionFilters, ReportParams } from './reports';
import { ACDB } from './sections/ACDB';
import { Cables } from './sections/Cables';
import { DCDB } from './sections/DCDB';
import { Earthing } from './sections/Earthing';
import { Inverter } from './sections/Inverter';
import { MMS } from './sections/MMS';
import { OptionCard } from './sections/OptionCard';
import { PerformanceRatio } from './sections/PerformanceRatio';
import { PvModules } from './sections/PvModules';
import { SolarRooftopInspection } from './SolarRooftopInspection';
import { SolarRooftopInspection2 } from './SolarRooftopInspection2';

export const inspectionScreens = defineScreens({
  QMRScreen: { title: 'QMSR', header: 'bar', component: () => QMRScreen },
  Qmr_PmKusumB: { header: 'bar', backLabel: true, component: () => Qmr_PmKusumB },
  Cables: { header: 'bar', component: () => Cables },
  ESignature: { header: 'none', component: () => ESignature },
  SolarRooftopInspection2: {
    title: 'Solar Rooftop Inspection',
    header: 'bar',
    component: () => SolarRooftopInspection2,
  },
  ProjectDetailsInspection: { title: 'Project Details', header: 'bar', component: () => ProjectDetailsInspection },
  SolarRooftopInspection: { title: 'Solar Rooftop Inspection', header: 'bar', component: () => SolarRooftopInspection },
  InspectionFilter: { title: 'Filter By', header: 'bar', component: () => InspectionFilter },
  Inverter: { header: 'bar', component: () => Inverter },
  OptionCard: { header: 'bar', backLabel: true, component: () => OptionCard },
  PvModules: { title: 'Pv Modules', header: 'bar', backLabel: true, component: () => PvModules },
  MMS: { title: 'Module Mounting Structure (MMS)', header: 'bar', backLabel: true, component: () => MMS },
  DCDB: { header: 'bar', backLabel: true, component: () => DCDB },
  ACDB: { header: 'bar', backLabel: true, component: () => ACDB },
  PerformanceRatio: {
    title: 'Performance Ratio of the System',
    header: 'bar',
    backLabel: true,
    component: () => PerformanceRatio,
  },
  Earthing: { header: 'bar', backLabel: true, component: () => Earthing },
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    QMRScreen: StageScreenParams<'projectId'>;
    Qmr_PmKusumB: { PROJECT_ID: Id };
    /** Takes what the filter hands back. */
    SolarRooftopInspection: InspectionFilters | undefined;
    InspectionFilter: {
      inspectionFilterResponse?: FilterLists;
      selectedInstallerUpdate?: InspectionFilters['selectedInstaller'];
      selectedUserUpdate?: InspectionFilters['selectedUser'];
      selectedInspectionStatusUpdate?: InspectionFilters['selectedInspectionStatus'];
    };
    SolarRooftopInspection2: ReportParams;
    /** A new report for a project, or a report by its id, which is empty for a new one without a project. */
    ProjectDetailsInspection:
      | (StageScreenParams<'projectId'> & { inspectionId?: undefined })
      | (ReportParams & { projectId?: undefined });
    PvModules: ReportParams;
    MMS: ReportParams;
    DCDB: ReportParams;
    ACDB: ReportParams;
    PerformanceRatio: ReportParams;
    Inverter: ReportParams;
    Earthing: ReportParams;
    Cables: ReportParams;
    ESignature: ReportParams | undefined;
    OptionCard: undefined;
  }
}
