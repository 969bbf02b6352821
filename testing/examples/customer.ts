import type { Examples } from './Examples';

export const customer = {
  HelpDeskScreen: { projectId: 4711 },
  ProjectDetails: { projectId: 4711 },
  FindMoreInstaller: { isFrom: 2, projectId: 4711 },
  SiteSurveyPhotos: { proj_id: 4711 },
  ApplicationDocuments: { proj_id: 4711 },
  AssignComplaint: { project_id: 4711, ticket_id: 1 },
  HelpDeskComment: {
    ticketId: 1,
    project_id: 4711,
    subject: 'Low generation',
    directClose: 0,
    status: 1,
    closeTicketFlag: 0,
  },
  RaiseComplaint: { projectId: 4711 },
} satisfies Examples;
