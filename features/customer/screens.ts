import { defineMenuScreens, defineScreens } from '#/core/navigation/screens';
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
    HelpDeskScreen: object | undefined;
    FindInstaller: object | undefined;
    InstallersScreen: object | undefined;
    ProjectDetails: object | undefined;
    FindMyProject: object | undefined;
    FindMoreInstaller: object | undefined;
    ThankYou: object | undefined;
    SiteSurveyPhotos: object | undefined;
    ApplicationDocuments: object | undefined;
    AssignComplaint: object | undefined;
    HelpDeskComment: object | undefined;
    RaiseComplaint: object | undefined;
    MyApplicationList: object | undefined;
    MyApplicationListFilter: object | undefined;
    MyApplicationDetails: object | undefined;
    HelpDeskBottomSheet: object | undefined;
  }
}
