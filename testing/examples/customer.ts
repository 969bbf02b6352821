import { presetFilters } from '#/features/customer/applications/filters';
import type { Examples } from './Examples';
import type { OpenedAs } from './OpenedAs';

export const customer = {
  HelpDeskScreen: { projectId: 4711 },
  ProjectDetails: { projectId: 4711 },
  FindMoreInstaller: { isFrom: 2, projectId: 4711 },
  SiteSurveyPhotos: { proj_id: 4711 },
  ApplicationDocuments: { proj_id: 4711 },
  AssignComplaint: { project_id: 4711, ticket_id: 56 },
  HelpDeskComment: {
    ticketId: 56,
    project_id: 4711,
    subject: 'Damage to the roof',
    directClose: 0,
    status: 1,
    closeTicketFlag: 0,
  },
  RaiseComplaint: { projectId: 4711 },
  FindMyProject: {
    id: 7,
    installer_name: 'Sunvale Rooftop Energy',
    address: 'Station Road, Sundarvel',
    rating: 5,
    images: [],
    email: 'contact@sunvale.example',
    contact: '0270000021',
  },
  MyApplicationListFilter: { FILTERS: presetFilters({ portalId: 2, statusId: 5 }), onGoBack() {} },
  MyApplicationDetails: { applicationId: 'app-4711' },
} satisfies Examples;

export const openedAs: OpenedAs = { AssignComplaint: 'pro', HelpDeskComment: 'pro', ConnectedCustomer: 'pro' };
