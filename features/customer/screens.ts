import { defineMenuScreens, defineScreens } from '#/core/navigation/screens';
import type { Permissions } from '#/core/store/records';
import type { Id } from '#/core/values/Id';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import type { FilterParams } from '#/ui/filters/groups';
import type { ApplicationFilters } from './applications/filters';
import { MyApplicationDetails } from './applications/MyApplicationDetails';
import { MyApplicationList } from './applications/MyApplicationList';
import { MyApplicationListFilter } from './applications/MyApplicationListFilter';
import { MyApplications } from './applications/MyApplications';
import { AssignComplaint } from './helpDesk/AssignComplaint';
import { HelpDeskBottomSheet } from './helpDesk/HelpDeskBottomSheet';
import { HelpDeskComment } from './helpDesk/HelpDeskComment';
import { HelpDeskScreen } from './helpDesk/HelpDeskScreen';
import { RaiseComplaint } from './helpDesk/RaiseComplaint';
import type { TicketSubject } from './helpDesk/tickets';
import { ConnectedCustomer } from './installers/ConnectedCustomer';
import { FindInstaller } from './installers/FindInstaller';
import { FindMoreInstaller } from './installers/FindMoreInstaller';
import { FindMyProject } from './installers/FindMyProject';
import { InstallersScreen } from './installers/InstallersScreen';
import type { ChosenInstaller } from './installers/listing';
import { ThankYou } from './installers/ThankYou';
import { ApplicationDocuments } from './project/ApplicationDocuments';
import { ProjectDetails } from './project/ProjectDetails';
import { SiteSurveyPhotos } from './project/SiteSurveyPhotos';

export const customerScreens = defineScreens({
  HelpDeskScreen: { title: 'Help Desk', header: 'bar', component: () => HelpDeskScreen },
  FindInstaller: { title: 'Connect With Installer', header: 'bar', component: () => FindInstaller },
  InstallersScreen: { title: 'Select Installers', header: 'bar', component: () => InstallersScreen },
  ProjectDetails: { title: 'Project Details', header: 'bar', component: () => ProjectDetails },
  FindMyProject: { title: 'Find My Project', header: 'bar', component: () => FindMyProject },
  FindMoreInstaller: { title: 'Find More Installer', header: 'bar', component: () => FindMoreInstaller },
  ThankYou: { title: 'Thanks You', header: 'bar', component: () => ThankYou },
  SiteSurveyPhotos: { title: 'Site Survey Photos', header: 'bar', component: () => SiteSurveyPhotos },
  ApplicationDocuments: { title: 'Application Documents', header: 'bar', component: () => ApplicationDocuments },
  AssignComplaint: { title: 'Assign Complaint', header: 'bar', component: () => AssignComplaint },
  HelpDeskComment: { title: 'Help Desk Comment', header: 'bar', component: () => HelpDeskComment },
  RaiseComplaint: { title: 'Raise Complaint', header: 'bar', component: () => RaiseComplaint },
  MyApplicationList: { title: 'My Applications', header: 'bar', component: () => MyApplicationList },
  MyApplicationListFilter: { title: 'My Application Filter', header: 'bar', component: () => MyApplicationListFilter },
  MyApplicationDetails: { title: 'My Application Details', header: 'bar', component: () => MyApplicationDetails },
  HelpDeskBottomSheet: { header: 'sheet', component: () => HelpDeskBottomSheet },
});

export const customerMenuScreens = defineMenuScreens({
  ConnectedCustomer: () => ConnectedCustomer,
  MyApplications: () => MyApplications,
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    /** The tickets of one project, or from the menus (`isFrom` 1) all of them. */
    HelpDeskScreen:
      | (Partial<StageScreenParams<'projectId'>> & {
          isFrom?: 1;
          filterIdBottom?: number;
          selectedSubjectBottomSheet?: TicketSubject;
        })
      | undefined;
    FindInstaller: undefined;
    InstallersScreen: undefined;
    /** Without a project the customer's list of them opens in its place. */
    ProjectDetails: { projectId: Id } | undefined;
    FindMyProject: ChosenInstaller;
    /** 0: the directory; 1: those connected to the project; 2: those to ask for a quote. */
    FindMoreInstaller: { isFrom: 0; projectId?: undefined } | { isFrom: 1 | 2; projectId: Id };
    ThankYou: undefined;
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
      permissions?: Permissions;
    };
    RaiseComplaint: { projectId: Id };
    /** Portal 1 is the state's, 2 the national one. */
    MyApplicationList: { portalId?: number; statusId?: Id } | undefined;
    MyApplicationListFilter: FilterParams<ApplicationFilters>;
    MyApplicationDetails: { applicationId: string };
    HelpDeskBottomSheet: { filterId?: number; selectedSubject?: TicketSubject } | undefined;
  }
}
