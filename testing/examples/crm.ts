import { noFilters as noFollowUpFilters } from '#/domain/followUps/filters';
import { noFilters as noEnquiryFilters } from '#/features/crm/enquiries/filters';
import { noFilters as noTaskFilters } from '#/features/crm/tasks/filters';
import type { Examples } from './Examples';

const followUp = { followUpFor: 'P', followupConnectId: 4711, followUpFrom: '1', followUpId: '624' } as const;

export const crm = {
  EnquiriesDetailScreen: { ENQUIRYId: 903 },
  EnquiriesFilterScreen: { FILTERS: noEnquiryFilters },
  AssignEnquiryScreen: { ENQUIRYId: 903 },
  ScheduleVisitScreen: { projectId: 4711 },
  VisitBottomScreen: { type: 'CREATE', projectId: 4711 },
  FollowUpFilterScreen: { FILTERS: noFollowUpFilters, onGoBack: () => {} },
  AddFollowUp: followUp,
  AddFollowUpBottomSheet: followUp,
  FilterTaskList: { FILTERS: noTaskFilters, onGoBack: () => {} },
  CreateTask: { isEditTask: 1, taskId: 922, taskStatus: 2 },
} satisfies Examples;
