import { defineMenuScreens, defineScreens } from '#/core/navigation/screens';
import type { Id } from '#/core/values/Id';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import { notAvailableYet } from '#/ui/page/NotAvailableYet';

export const customerScreens = defineScreens({
  HelpDeskScreen: { title: 'Help Desk', header: 'bar', component: notAvailableYet },
  FindInstaller: { title: 'Connect With Installer', header: 'bar', component: notAvailableYet },
  InstallersScreen: { title: 'Select Installers', header: 'bar', component: notAvailableYet },
  ProjectDetails: { title: 'Project Details', header: 'bar', component: notAvailableYet },
  FindMyProject: { title: 'Find My Project', header: 'bar', component: notAvailableYet },
  FindMoreInstaller: { title: 'Find More Installer', header: 'bar', component: notAvailableYet },
  ThankYou: { title: 'Thanks You', header: 'bar', component: notAvailableYet },
  SiteSurveyPhotos: { title: 'Site Survey Photos', header: 'bar', component: notAvailableYet },
  ApplicationDocuments: { title: 'Application Documents', header: 'bar', component: notAvailableYet },
  AssignComplaint: { title: 'Assign Complaint', header: 'bar', component: notAvailableYet },
  HelpDeskComment: { title: 'Help Desk Comment', header: 'bar', component: notAvailableYet },
  RaiseComplaint: { title: 'Raise Complaint', header: 'bar', component: notAvailableYet },
  MyApplicationList: { title: 'My Applications', header: 'bar', component: notAvailableYet },
  MyApplicationListFilter: { title: 'My Application Filter', header: 'bar', component: notAvailableYet },
  MyApplicationDetails: { title: 'My Application Details', header: 'bar', component: notAvailableYet },
  HelpDeskBottomSheet: { header: 'sheet', component: notAvailableYet },
});

export const customerMenuScreens = defineMenuScreens({
  ConnectedCustomer: notAvailableYet,
  MyApplications: notAvailableYet,
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    /** The tickets of one project, or from the menus (`isFrom` 1) all of them. */
    HelpDeskScreen: (Partial<StageScreenParams<'projectId'>> & { isFrom?: 1; filterIdBottom?: number }) | undefined;
    FindInstaller: undefined;
    InstallersScreen: undefined;
    ProjectDetails: { projectId: Id };
    FindMyProject: object | undefined;
    /** 0: the directory; 1: those connected to the project; 2: those to ask for a quote. */
    FindMoreInstaller: { isFrom: 0; projectId?: undefined } | { isFrom: 1 | 2; projectId: Id };
    ThankYou: object | undefined;
    SiteSurveyPhotos: { proj_id: Id };
    ApplicationDocuments: { proj_id: Id };
    AssignComplaint: { project_id: Id; ticket_id: Id };
    HelpDeskComment: {
      ticketId: Id;
      project_id: Id;
      subject?: string;
      directClose?: number;
      status?: number;
      closeTicketFlag?: number;
    };
    RaiseComplaint: { projectId: Id };
    /** Portal 1 is the state's, 2 the national one. */
    MyApplicationList: { portalId?: number; statusId?: Id } | undefined;
    MyApplicationListFilter: object | undefined;
    MyApplicationDetails: object | undefined;
    HelpDeskBottomSheet: object | undefined;
  }
}
