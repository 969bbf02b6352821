import type { Examples } from './Examples';

export const projects = {
  ProjectInformation: { projectId: 4711 },
  DocumentReceived: { projectId: 4711, from: 'ProjectDetails' },
  ProjectDashBoard: { PROJECT_ID: 4711 },
  MapViewForMyProjects: {
    projectList: [
      {
        id: 4711,
        name: 'Raghunathan residence',
        cus_type: 'Residential',
        stages: 'Execution',
        address: 'Sundarvel',
        lat: '22.786',
        lon: '71.884',
        proj_date: '',
        proj_time: '',
      },
    ],
  },
  Comments: { projectId: 4711 },
  AssignProject: { PROJECT_ID: 4711 },
  AssignBranch: { PROJECT_ID: 4711 },
  CameraScreen: { onCapture: () => {} },
  PlantPhoto: { projectId: 4711 },
  ProjectHistory: { projectId: 4711 },
  PaymentInvoiceBottomSheet: { projectId: 4711, flag: 'paymentInvoice' },
  ProjectsListFilter: { isFrom: 'ProjectsListScreen' },
} satisfies Examples;
