import type { Examples } from './Examples';

export const crm = {
  EnquiriesDetailScreen: { ENQUIRYId: 1 },
  ScheduleVisitScreen: { projectId: 4711 },
  AddFollowUp: { followUpFor: 'P', followupConnectId: '4711', followUpFrom: '0', followUpId: '' },
} satisfies Examples;
