import { defineScreens } from '#/core/navigation/screens';
import type { Id } from '#/core/values/Id';
import type {
  LeadDrillDown,
  MyProjectsMode,
  ProjectDrillDown,
  QuickLinkMode,
  ReturnedFilters,
} from '#/domain/projects/listParams';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import type { ServerFilterGroup } from '#/ui/filters/serverGroups';
import { notAvailableYet } from '#/ui/page/NotAvailableYet';
import { ProjectListFilter } from './list/ProjectListFilter';
import { ProjectInformation } from './ProjectInformation';

export const projectsScreens = defineScreens({
  ProjectInformation: { title: 'Project Information', header: 'bar', component: () => ProjectInformation },
  DocumentReceived: { title: 'Document Received', header: 'bar', backLabel: true, component: notAvailableYet },
  ProjectsListScreen: { title: 'Leads/Projects', header: 'bar', component: notAvailableYet },
  ProjectDashBoard: { title: 'Project Dashboard', header: 'bar', titleSize: 17, component: notAvailableYet },
  ExternalProjects: { title: 'External Projects', header: 'bar', component: notAvailableYet },
  MyProjectsScreen: { title: 'My Projects', header: 'bar', component: notAvailableYet },
  MapViewForMyProjects: { title: 'Project Map', header: 'bar', component: notAvailableYet },
  Comments: { header: 'bar', component: notAvailableYet },
  AssignProject: { title: 'Assign', header: 'bar', component: notAvailableYet },
  AssignBranch: { title: 'Assign Branch', header: 'bar', backLabel: true, component: notAvailableYet },
  CameraScreen: { header: 'none', component: notAvailableYet },
  PlantPhoto: { title: 'Plant Photo', header: 'bar', backLabel: true, component: notAvailableYet },
  PaymentInvoiceBottomSheet: { header: 'sheet', component: notAvailableYet },
  ProjectHistory: { title: 'Project History', header: 'bar', backLabel: true, component: notAvailableYet },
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
    MapViewForMyProjects: object | undefined;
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
