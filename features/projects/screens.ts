import { defineScreens } from '#/core/navigation/screens';
import { notAvailableYet } from '#/ui/page/NotAvailableYet';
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
  ProjectsListFilter: { title: 'Filter Projects', header: 'bar', component: notAvailableYet },
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    ProjectInformation: { projectId: string | number; permissions?: unknown };
    DocumentReceived: object | undefined;
    ProjectsListScreen: object | undefined;
    ProjectDashBoard: object | undefined;
    ExternalProjects: object | undefined;
    MyProjectsScreen: object | undefined;
    MapViewForMyProjects: object | undefined;
    Comments: object | undefined;
    AssignProject: object | undefined;
    AssignBranch: object | undefined;
    CameraScreen: object | undefined;
    PlantPhoto: object | undefined;
    PaymentInvoiceBottomSheet: object | undefined;
    ProjectHistory: object | undefined;
    ProjectsListFilter: object | undefined;
  }
}
