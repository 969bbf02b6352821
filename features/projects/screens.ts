import { defineScreens } from '#/core/navigation/screens';
import type { Id } from '#/core/values/Id';
import type {
  LeadDrillDown,
  MyProjectsMode,
  ProjectDrillDown,
  QuickLinkMode,
  ReturnedFilters,
} from '#/domain/projects/listParams';
import type { ProjectRow } from '#/domain/projects/rows';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import type { ServerFilterGroup } from '#/ui/filters/serverGroups';
import { AssignBranch } from './assign/AssignBranch';
import { AssignProject } from './assign/AssignProject';
import { Comments } from './Comments';
import { PaymentInvoiceBottomSheet } from './dashboard/PaymentInvoiceBottomSheet';
import { ProjectDashBoard } from './dashboard/ProjectDashBoard';
import { DocumentReceived } from './documents/DocumentReceived';
import { ProjectHistory } from './history/ProjectHistory';
import { ExternalProjects } from './list/ExternalProjects';
import { MapViewForMyProjects } from './list/MapViewForMyProjects';
import { MyProjectsScreen } from './list/MyProjectsScreen';
import { ProjectListFilter } from './list/ProjectListFilter';
import { ProjectsListScreen } from './list/ProjectsListScreen';
import { CameraScreen } from './photos/CameraScreen';
import { PlantPhoto } from './photos/PlantPhoto';
import { ProjectInformation } from './ProjectInformation';

export const projectsScreens = defineScreens({
  ProjectInformation: { title: 'Project Information', header: 'bar', component: () => ProjectInformation },
  DocumentReceived: { title: 'Document Received', header: 'bar', backLabel: true, component: () => DocumentReceived },
  ProjectsListScreen: { title: 'Leads/Projects', header: 'bar', component: () => ProjectsListScreen },
  ProjectDashBoard: { title: 'Project Dashboard', header: 'bar', component: () => ProjectDashBoard },
  ExternalProjects: { title: 'External Projects', header: 'bar', component: () => ExternalProjects },
  MyProjectsScreen: { title: 'My Projects', header: 'bar', component: () => MyProjectsScreen },
  MapViewForMyProjects: { title: 'Project Map', header: 'bar', component: () => MapViewForMyProjects },
  Comments: { header: 'bar', component: () => Comments },
  AssignProject: { title: 'Assign', header: 'bar', component: () => AssignProject },
  AssignBranch: { title: 'Assign Branch', header: 'bar', backLabel: true, component: () => AssignBranch },
  CameraScreen: { header: 'none', component: () => CameraScreen },
  PlantPhoto: { title: 'Plant Photo', header: 'bar', backLabel: true, component: () => PlantPhoto },
  PaymentInvoiceBottomSheet: { header: 'sheet', component: () => PaymentInvoiceBottomSheet },
  ProjectHistory: { title: 'Project History', header: 'bar', backLabel: true, component: () => ProjectHistory },
  ProjectsListFilter: { title: 'Filter Projects', header: 'bar', component: () => ProjectListFilter },
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    ProjectInformation: StageScreenParams<'projectId'>;
    /** Without parameters the user chooses the project. */
    DocumentReceived: (StageScreenParams<'projectId'> & { from: 'ProjectDetails' }) | undefined;
    ProjectsListScreen: (ProjectDrillDown & ReturnedFilters & { isFrom?: QuickLinkMode; projectMy?: '1' }) | undefined;
    /** `isInquiry` is the id of the enquiry that the project came from. */
    ProjectDashBoard: {
      PROJECT_ID: Id;
      isFrom?: '' | 'proposal' | 'TechnoCommercial';
      isInquiry?: Id | null;
      projectName?: string | null;
    };
    ExternalProjects: undefined;
    MyProjectsScreen: { isFrom?: MyProjectsMode } | undefined;
    /** The rows that a list has loaded, and the mode of the installer's list. */
    MapViewForMyProjects: { projectList: ProjectRow[]; isFrom?: QuickLinkMode };
    Comments: StageScreenParams<'projectId'>;
    AssignProject: { PROJECT_ID: Id };
    AssignBranch: { PROJECT_ID: Id; branchId?: Id | null };
    CameraScreen: { onCapture: (uri: string) => void };
    PlantPhoto: StageScreenParams<'projectId'>;
    PaymentInvoiceBottomSheet: { projectId: Id; flag: 'dpr' | 'paymentInvoice'; isFrom?: string };
    ProjectHistory: StageScreenParams<'projectId'>;
    /** `isFrom` is the list that gets the result. */
    ProjectsListFilter: ProjectDrillDown &
      LeadDrillDown & { isFrom: 'LeadListScreen' | 'ProjectsListScreen'; filterListResponse?: ServerFilterGroup[] };
  }
}
