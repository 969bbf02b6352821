import { defineScreens } from '#/core/navigation/screens';
import { notAvailableYet } from '#/ui/page/NotAvailableYet';

export const crmScreens = defineScreens({
  EnquiriesScreen: { title: 'Enquiries', header: 'bar', component: notAvailableYet },
  EnquiriesDetailScreen: { title: 'Enquiry Detail', header: 'bar', component: notAvailableYet },
  EnquiriesFilterScreen: { title: 'Filter Enquiries', header: 'bar', component: notAvailableYet },
  CreateEnquiry: { title: 'Create Enquiry', header: 'bar', component: notAvailableYet },
  AssignEnquiryScreen: { title: 'Assign Enquiry', header: 'bar', component: notAvailableYet },
  ScheduleVisitScreen: { title: 'Schedule Visit', header: 'bar', component: notAvailableYet },
  FollowUp: { header: 'bar', component: notAvailableYet },
  FollowUpFilterScreen: { title: 'Filter By', header: 'bar', backLabel: true, component: notAvailableYet },
  AddFollowUp: { title: 'Add Follow Up', header: 'bar', component: notAvailableYet },
  TaskList: { title: 'Task List', header: 'bar', backLabel: true, component: notAvailableYet },
  FilterTaskList: { title: 'Filter', header: 'bar', backLabel: true, component: notAvailableYet },
  CreateTask: { title: 'Create Task', header: 'bar', backLabel: true, component: notAvailableYet },
  VisitBottomScreen: { header: 'sheet', component: notAvailableYet },
  AddFollowUpBottomSheet: { header: 'sheet', component: notAvailableYet },
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    EnquiriesScreen: object | undefined;
    EnquiriesDetailScreen: object | undefined;
    EnquiriesFilterScreen: object | undefined;
    CreateEnquiry: object | undefined;
    AssignEnquiryScreen: object | undefined;
    ScheduleVisitScreen: object | undefined;
    FollowUp: object | undefined;
    FollowUpFilterScreen: object | undefined;
    AddFollowUp: object | undefined;
    TaskList: object | undefined;
    FilterTaskList: object | undefined;
    CreateTask: object | undefined;
    VisitBottomScreen: object | undefined;
    AddFollowUpBottomSheet: object | undefined;
  }
}
