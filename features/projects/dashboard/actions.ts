import type { Operation } from '#/core/api/endpoints';
import { isOn, isOne } from '#/core/api/flags';
import { toast } from '#/core/api/tell';
import { alertUser } from '#/core/dialogs';
import { downloadReport, openFile } from '#/core/files/documents';
import { push } from '#/core/navigation/navigation';
import type { ScreenName, ScreenParams } from '#/core/navigation/screens';
import type { Permissions } from '#/core/store/records';
import type { Id } from '#/core/values/Id';
import { getShadowReport } from '#/domain/projects/getShadowReport';
import { reportName } from '#/domain/projects/reportName';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import { isUserHasPermission, type ProjectDashboardItem, type ProjectDashboardResult } from './dashboard';

/** What the dashboard was opened with and what it has loaded. */
export type Project = ScreenParams['ProjectDashBoard'] & { result: ProjectDashboardResult };

type Action = (project: Project, permissions: Permissions) => unknown;

type Key = 'PROJECT_ID' | 'projectId';

/** The screens that need nothing but the project under this name. */
type Taking<Name extends Key> = {
  [Screen in ScreenName]: Name extends keyof NonNullable<ScreenParams[Screen]>
    ? StageScreenParams<Name> extends ScreenParams[Screen]
      ? Screen
      : never
    : never;
}[ScreenName];

const stage =
  <Name extends Key>(key: Name, screen: Taking<Name>): Action =>
  ({ PROJECT_ID }, permissions) =>
    push<ScreenName>(screen, { [key]: PROJECT_ID, permissions } as never);

const report =
  (operation: Operation, name: string) =>
  ({ PROJECT_ID }: Project) =>
    downloadReport(operation, { project_id: String(PROJECT_ID) }, reportName(name, PROJECT_ID));

const datedReport =
  (flag: ScreenParams['PaymentInvoiceBottomSheet']['flag']): Action =>
  ({ PROJECT_ID, isFrom }) =>
    push('PaymentInvoiceBottomSheet', { projectId: PROJECT_ID, isFrom, flag });

const withEnquiry = (id: Id | null | undefined, act: (id: Id) => void) =>
  isOn(id) ? act(id!) : toast('This project has no enquiry.');

/** By the id of the item. The server also sends ids that do nothing. */
const actions: Record<Id, Action | undefined> = {
  1: stage('PROJECT_ID', 'CustomerDetail'),
  2: ({ PROJECT_ID }, permissions) =>
    push('CustomizedReport', { proj_id: PROJECT_ID, isFrom: 'projects', permissions }),
  4: ({ PROJECT_ID }, permissions) =>
    push('DocumentReceived', { projectId: PROJECT_ID, from: 'ProjectDetails', permissions }),
  5: stage('projectId', 'Comments'),
  7: stage('PROJECT_ID', 'CustomerConfirmed'),
  8: stage('projectId', 'SiteSurvey'),
  9: stage('PROJECT_ID', 'Commercial'),
  10: stage('PROJECT_ID', 'TandC'),
  11: stage('PROJECT_ID', 'Proposal'),
  12: stage('PROJECT_ID', 'WorkOrder'),
  13: stage('projectId', 'ExecutionScreen'),
  14: stage('PROJECT_ID', 'Commissioning'),
  15: stage('PROJECT_ID', 'Expenses'),
  16: ({ PROJECT_ID, result }, permissions) =>
    push(isOne(result.is_workorder_confirmed) ? 'Payments' : 'WorkOrder', { PROJECT_ID, permissions }),
  19: stage('projectId', 'ScheduleVisitScreen'),
  20: stage('PROJECT_ID', 'MaterialDispatch'),
  21: stage('projectId', 'HelpDeskScreen'),
  22: stage('projectId', 'ProjectInformation'),
  23: stage('PROJECT_ID', 'UploadDrawing'),
  24: stage('PROJECT_ID', 'Liasoning'),
  27: ({ PROJECT_ID, result }, permissions) =>
    push('GenerationMonitoringScreen', {
      projectId: PROJECT_ID,
      isInvertorConnected: result.is_invertor_connected,
      from: 'ProjectDetails',
      permissions,
    }),
  29: stage('PROJECT_ID', 'ShadowAnalysisUpdated'),
  30: ({ PROJECT_ID }) => getShadowReport(PROJECT_ID, { failed: 'Connection Error' }),
  31: stage('projectId', 'ProjectDetailsInspection'),
  32: ({ result }, permissions) =>
    push('SolarRooftopInspection2', { inspectionId: result.inspectionData?.id || '', permissions }),
  33: ({ result }) => openFile(result.inspectionData?.download_url),
  34: datedReport('dpr'),
  35: datedReport('paymentInvoice'),
  36: report('generatequicksummary', 'J&K_Mirelt_report_'),
  37: stage('projectId', 'QMRScreen'),
  38: report('downloadBrevsolarPDFTab1', 'qmr_report_'),
  39: report('downloadBrevsolarPDFTab2', 'qmr_pm_kusum_B_report_'),
  40: stage('PROJECT_ID', 'SolarLoan'),
  41: report('downloadprojectreport', 'project_report_'),
  42: ({ result }, permissions) =>
    withEnquiry(result.enquiry_id, id => push('EnquiriesDetailScreen', { ENQUIRYId: String(id), permissions })),
  43: ({ isInquiry, result }, permissions) =>
    withEnquiry(isOn(isInquiry) ? isInquiry : result.enquiry_id, id =>
      push('CreateNewEnquiry', { isInquiry: id, isEditLead: 1, permissions }),
    ),
  44: stage('projectId', 'PlantPhoto'),
  45: stage('projectId', 'ProjectHistory'),
};

/** What a tap on a tile does. */
export function handleItemClick(item: ProjectDashboardItem, project: Project) {
  if (isUserHasPermission(item)) void actions[Number(item.id)]?.(project, item.permissions!);
  else void alertUser('Unauthorized Access', 'You are not authorized to access this section');
}
