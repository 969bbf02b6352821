import type { ScreenRow } from '#/core/screens';
import { getResponsiveFontSize } from '#/core/util/responsive';

// The screens that are not built yet, by feature. They open "not available yet" under their own header.
// A feature takes its row out of here when it brings the screen.
export const remainingScreens = {
  // projects
  DocumentReceived: { title: 'Document Received', header: 'bar', backLabel: true },
  ProjectsListScreen: { title: 'Leads/Projects', header: 'bar' },
  ProjectDashBoard: { title: 'Project Dashboard', header: 'bar', titleSize: 17 },
  ExternalProjects: { title: 'External Projects', header: 'bar' },
  MyProjectsScreen: { title: 'My Projects', header: 'bar' },
  MapViewForMyProjects: { title: 'Project Map', header: 'bar' },
  Comments: { header: 'bar' },
  AssignProject: { title: 'Assign', header: 'bar' },
  AssignBranch: { title: 'Assign Branch', header: 'bar', backLabel: true },
  CameraScreen: { header: 'none' },
  PlantPhoto: { title: 'Plant Photo', header: 'bar', backLabel: true },
  PaymentInvoiceBottomSheet: { header: 'sheet' },
  ProjectHistory: { title: 'Project History', header: 'bar', backLabel: true },

  // leads
  CreateNewEnquiry: { title: 'Create New Lead', header: 'bar' },
  ProjectsListFilter: { title: 'Filter Projects', header: 'bar' },
  LeadListScreen: { title: 'Leads', header: 'bar' },
  LeadFormScreen: { title: 'Customer Lead', header: 'bar', backLabel: true },
  LeadFilterScreen: { title: 'Lead Filter Screen', header: 'bar' },
  ProposalLead: { title: 'Proposal Lead', header: 'bar' },
  ModuleInverterMake: { title: 'Module Inverter Make', header: 'bar' },

  // survey
  GetAreaScreen: { title: 'Site Survey', header: 'bar', backLabel: true },
  SiteSurveyScreen: { title: 'Site Survey', header: 'bar', backLabel: true },
  SiteSurveyCustomerDetails: { title: 'Site Survey', header: 'bar', backLabel: true },
  SiteSurveySupplyScreen: { title: 'Site Survey', header: 'bar', backLabel: true },
  SiteSurveySummaryArea: { title: 'Site Survey Summary', header: 'bar', backLabel: true },
  SiteSurvey: { title: 'Site Survey', header: 'bar' },
  SiteSurveyStep1Customer: { title: 'Site Survey 1/4:Customer', header: 'bar', backLabel: true },
  SiteSurveyStep2Roof: { title: 'Site Survey 2/4:Roof', header: 'bar', backLabel: true },
  SiteSurveyStep3Electric: { title: 'Site Survey 3/4:Electrical Inte...', header: 'bar', backLabel: true },
  SiteSurveyStep4BillAndTariff: { title: 'Site Survey 4/4:Bill & Tariff', header: 'bar', backLabel: true },
  SiteSurveySummary: { title: 'Customize Survey Summary', header: 'bar', backLabel: true },

  // shadow
  ShadowAnalysisUpdated: { title: 'ShadowAnalysis', header: 'bar' },
  ShadowAnalysisUnityView: { title: 'Shadow Analysis', header: 'bar' },

  // costing
  Assumptions: { header: 'bar' },
  EstimationDetails: { title: 'Estimation Details', header: 'bar' },
  CustomizedReport: { title: 'Customized Report', header: 'bar' },
  TandC: { title: 'Terms and Conditions', header: 'bar' },
  EditEquipment: { title: 'Edit Equipment', header: 'bar' },
  Commercial: { title: 'Commercial 1 : Costing', header: 'bar', titleSize: getResponsiveFontSize(16) },
  AddMore: { title: 'Add Equipment', header: 'bar' },
  CommercialAssumptions: { title: 'Commercial 2: Assumptions', header: 'bar', titleSize: getResponsiveFontSize(16) },
  CustomizeFinancialSummary: { title: 'Customize Financial Summary', header: 'bar', titleSize: getResponsiveFontSize(18) },
  TechnoCommercial: { title: 'Techno Commercial Summary', header: 'bar', titleSize: getResponsiveFontSize(16) },

  // stages
  CustomerConfirmed: { title: 'Customer Confirmed', header: 'bar', backLabel: true },
  CustomerDetail: { title: 'Customer Detail', header: 'bar', backLabel: true },
  UploadDrawing: { title: 'Drawing', header: 'bar', backLabel: true },
  SolarLoan: { title: 'Solar Loan', header: 'bar', backLabel: true },
  Proposal: { header: 'bar' },
  Liasoning: { header: 'bar' },
  Commissioning: { header: 'bar' },
  MaterialDispatch: { title: 'Material Dispatch', header: 'bar' },
  Revision: { header: 'bar' },

  // payments
  PaymentRequestScreen: { title: 'Payment Requests', header: 'bar' },
  MakePaymentScreen: { title: 'Make Payment', header: 'bar' },
  PaymentMilstoneScreen: { title: 'Payment Milestone', header: 'bar' },
  MakePayment: { title: 'Make Payment', header: 'bar' },
  PaymentHistory: { title: 'Payment History', header: 'bar', backLabel: true },
  Payments: { header: 'bar' },
  WorkOrder: { title: 'Work Order', header: 'bar' },
  SelectMilestone: { title: 'Select Milestone', header: 'bar' },

  // execution
  ExecutionScreen: { title: 'Execution', header: 'bar' },
  SerialNumberScreen: { title: 'Serial Number', header: 'bar', backLabel: true },
  ScanScreen: { title: 'Scan ', header: 'bar', backLabel: true },
  ScannedBarcodeScreen: { title: 'ScannedBarcode ', header: 'bar', backLabel: true },
  AssignScreen: { title: 'Assign', header: 'bar', backLabel: true },
  AssignedChecklistsScreen: { title: 'AssignScreen ', header: 'bar', backLabel: true },
  AssignedChecklistDisplayScreen: { title: 'AssignedCheckList ', header: 'bar', backLabel: true },
  SelectQuorviRegisterInstallerScreen: { header: 'bar' },

  // inspection
  Cables: { header: 'bar' },
  ESignature: { header: 'none' },
  SolarRooftopInspection2: { title: 'Solar Rooftop Inspection', header: 'bar' },
  ProjectDetailsInspection: { title: 'Project Details', header: 'bar' },
  SolarRooftopInspection: { title: 'Solar Rooftop Inspection', header: 'bar' },
  InspectionFilter: { title: 'Filter By', header: 'bar' },
  Inverter: { header: 'bar' },
  OptionCard: { header: 'bar', backLabel: true },
  PvModules: { title: 'Pv Modules', header: 'bar', backLabel: true },
  MMS: { title: 'Module Mounting Structure (MMS)', header: 'bar', backLabel: true },
  DCDB: { header: 'bar', backLabel: true },
  ACDB: { header: 'bar', backLabel: true },
  PerformanceRatio: { title: 'Performance Ratio of the System', header: 'bar', backLabel: true },
  Earthing: { header: 'bar', backLabel: true },

  // crm
  EnquiriesScreen: { title: 'Enquiries', header: 'bar' },
  EnquiriesDetailScreen: { title: 'Enquiry Detail', header: 'bar' },
  EnquiriesFilterScreen: { title: 'Filter Enquiries', header: 'bar' },
  CreateEnquiry: { title: 'Create Enquiry', header: 'bar' },
  AssignEnquiryScreen: { title: 'Assign Enquiry', header: 'bar' },
  ScheduleVisitScreen: { title: 'Schedule Visit', header: 'bar' },
  FollowUp: { header: 'bar' },
  FollowUpFilterScreen: { title: 'Filter By', header: 'bar', backLabel: true },
  AddFollowUp: { title: 'Add Follow Up', header: 'bar' },
  TaskList: { title: 'Task List', header: 'bar', backLabel: true },
  FilterTaskList: { title: 'Filter', header: 'bar', backLabel: true },
  CreateTask: { title: 'Create Task', header: 'bar', backLabel: true },
  VisitBottomScreen: { header: 'sheet' },
  AddFollowUpBottomSheet: { header: 'sheet' },

  // routes
  MyRoutesList: { title: 'My Routes', header: 'bar' },
  MyRoutesFilter: { title: 'Filter', header: 'bar' },
  MyRoutesItemScreen: { title: 'Filter', header: 'bar' },
  SelectProject: { title: 'Select Project', header: 'bar' },
  AddRoute: { title: 'Add Route', header: 'bar' },
  RouteMap: { header: 'bar' },
  FinishMap: { title: 'Finish Map', header: 'bar' },
  AttendanceHistory: { title: 'Attendance History', header: 'bar' },
  AttendanceFilter: { title: 'Attendance Filter', header: 'bar' },
  AddRouteBottomSheet: { header: 'sheet' },

  // customer
  HelpDeskScreen: { title: 'Help Desk', header: 'bar' },
  FindInstaller: { title: 'Connect With Installer', header: 'bar' },
  InstallersScreen: { title: 'Select Installers', header: 'bar' },
  ProjectDetails: { title: 'Project Details', header: 'bar' },
  FindMyProject: { title: 'Find My Project', header: 'bar' },
  FindMoreInstaller: { title: 'Find More Installer', header: 'bar' },
  ThankYou: { title: 'Thanks You', header: 'bar' },
  SiteSurveyPhotos: { title: 'Site Survey Photos', header: 'bar' },
  ApplicationDocuments: { title: 'Application Documents', header: 'bar' },
  AssignComplaint: { title: 'Assign Complaint', header: 'bar' },
  HelpDeskComment: { title: 'Help Desk Comment', header: 'bar' },
  RaiseComplaint: { title: 'Raise Complaint', header: 'bar' },
  MyApplicationList: { title: 'My Applications', header: 'bar' },
  MyApplicationListFilter: { title: 'My Application Filter', header: 'bar' },
  MyApplicationDetails: { title: 'My Application Details', header: 'bar' },
  HelpDeskBottomSheet: { header: 'sheet' },

  // emarket
  ProductListScreen: { title: '', header: 'bar' },
  MarketPlaceProductDetailsScreen: { title: '', header: 'bar' },
  CartScreen: { title: 'Your Cart', header: 'bar' },
  MarketPlaceEnquiryFormScreen: { title: 'Request A Quote', header: 'bar' },
  FilterProductlistScreen: { title: 'Filter By', header: 'bar' },
  'Enquiry History': { header: 'bar' },
  EnquiryDetailsScreen: { title: 'Enquiry Details Screen', header: 'bar' },
  SearchBarMarketPlace: { header: 'none' },

  // backoffice
  DashBoardWenu: { title: 'DashBoard', header: 'bar' },
  PreSalesEnquiry: { title: 'Pre Sales Enquiry', header: 'bar' },
  EnquiryFormWenu: { title: 'Enquiry Form', header: 'bar' },
  EnquiryListWenu: { title: 'Enquiry List', header: 'bar' },
  EnquiryHistoryWenu: { title: 'Enquiry History', header: 'bar' },
  PreEnquiryDetail: { title: 'Pre Enquiry Detail', header: 'bar' },
  PreEnquiryFormWenu: { title: 'Pre Enquiry Form', header: 'bar' },
  EnquiryHistory: { title: 'Enquiry History', header: 'bar' },
  SolarWenuAddEnquiry: { header: 'bar' },
  FilterPreEnquiryScreen: { title: 'Filter Pre Enquiry Screen', header: 'bar' },
  FilterEnquiryScreen: { title: 'Filter Enquiry Screen', header: 'bar' },
  FilterDashboard: { title: 'Filter Dashboard', header: 'bar' },

  // backoffice
  ManageQuotation: { title: 'Manage Quotation', header: 'bar' },
  EditManageQuotation: { title: 'Edit Manage Quotation', header: 'bar' },
  EditManagePerformaInvoice: { title: 'Edit Manage Performa Invoice', header: 'bar' },
  ManagePerformaInvoice: { title: 'Manage Performa Invoice', header: 'bar' },
  ManageRevisedPerformaInvoice: { title: 'Manage Revised Performa Invoice', header: 'bar' },

  // monitoring
  GenerationMonitoringScreen: { title: 'Generation Monitoring', header: 'bar', backLabel: true },
  PalviDashboard: { header: 'none' },
  CreatePalviProject: { header: 'bar' },
  DataLoggerList: { header: 'bar' },
} satisfies Record<string, Omit<ScreenRow, 'component'>>;

type Remaining = Record<keyof typeof remainingScreens, object | undefined>;

declare module '#/core/screens' {
  interface ScreenParams extends Remaining {}
}
