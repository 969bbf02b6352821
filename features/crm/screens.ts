import { defineScreens } from '#/core/navigation/screens';
import type { Permissions } from '#/core/store/records';
import type { Id } from '#/core/values/Id';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import type { TaskStatus } from '#/domain/tasks/statuses';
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
    EnquiriesScreen: { FILTERS?: Record<string, unknown> } | undefined;
    EnquiriesDetailScreen: { ENQUIRYId: Id; permissions?: Permissions };
    EnquiriesFilterScreen: object | undefined;
    CreateEnquiry: object | undefined;
    AssignEnquiryScreen: object | undefined;
    ScheduleVisitScreen: StageScreenParams<'projectId'>;
    FollowUp: { dashboardFollowupFilter?: Id } | undefined;
    FollowUpFilterScreen: object | undefined;
    AddFollowUp: {
      /** "E" an enquiry, "L" a lead, "P" a project. */
      followUpFor: string;
      /** The id of that record; of an existing follow-up its `SRN`. */
      followupConnectId: Id;
      /** "0" new, with an empty `followUpId`; "1" existing. */
      followUpFrom: '0' | '1';
      followUpId: string;
      lead_id?: Id;
      isLeadAdd?: unknown;
    };
    TaskList: { dashboardTaskListFilter?: Id } | undefined;
    FilterTaskList: object | undefined;
    /** `onGoBack` is called after a save. */
    CreateTask: { isEditTask?: 0 | 1; taskId?: Id; taskStatus?: TaskStatus; onGoBack?: () => void } | undefined;
    VisitBottomScreen: object | undefined;
    AddFollowUpBottomSheet: object | undefined;
  }
}
