import { t } from '#/core/i18n/translate';
import type { Target } from '#/core/navigation/screens';
import { type DashboardCounts, idAt } from './counts';

// Every number of the dashboard: its label, its place in the server's
// reply, and the list that a tap on it opens.

/**
 * The list behind a number, and how it is narrowed to what was counted.
 * Each writes `: Target` out: only then does a wrong name among its parameters not compile.
 */
export type Opens = (counts: DashboardCounts) => Target;

type Common = {
  label: string;
  opens?: Opens;
  /** What stands for a value while its block isn't there; "0.0" when not given. */
  missing?: string;
};

export type Tile = Common & {
  value: string;
  capacity?: string;
  /** Stands in where the reply has nothing under `capacity`. */
  otherCapacity?: string;
  /** Leaves a line free under the value. */
  spaced?: true;
  /** Fills its row. */
  wide?: true;
  /** One colour in place of two. */
  flat?: true;
};

/** A small table: under each column's label stand its values. */
export type StatusCard = Common & {
  columns: { label: string; values: string[]; opens?: Opens }[];
  /** Two values at the right end of the title, the second in parentheses. */
  total?: [count: string, capacity: string];
  wide?: true;
};

export type Group = { title: string; tiles: (Tile | StatusCard)[] };

const offered = (status?: string) => (): Target => ({
  screen: 'LeadListScreen',
  params: status ? { dashboradMyQuorviLeadsIDs: status, isQuorviLeads: true } : { isQuorviLeads: true },
});
const leadsOfStatus =
  (id: string) =>
  (counts: DashboardCounts): Target => ({
    screen: 'LeadListScreen',
    params: { dashboradMyLeadsIDs: idAt(counts, `MyLeads.${id}`) },
  });
const leadsAtStage =
  (stage: string) =>
  (counts: DashboardCounts): Target => ({
    screen: 'LeadListScreen',
    params: { dashboradFilterIDs: idAt(counts, `Leads_Statistics.${stage}`) },
  });
const projectsAtStage =
  (stage: string) =>
  (counts: DashboardCounts): Target => ({
    screen: 'ProjectsListScreen',
    params: { projectStage: idAt(counts, stage) },
  });
const followUps =
  (id: string) =>
  (counts: DashboardCounts): Target => ({
    screen: 'FollowUp',
    params: { dashboardFollowupFilter: idAt(counts, `My_Followups.${id}`) },
  });
const tasks =
  (id: string) =>
  (counts: DashboardCounts): Target => ({
    screen: 'TaskList',
    params: { dashboardTaskListFilter: idAt(counts, `My_Task_Management.${id}`) },
  });

const activity = (label: string, block: string, missing = ''): StatusCard => ({
  label,
  missing,
  columns: [
    { label: t('assigned'), values: [`${block}.Total_Assigned_Count`] },
    { label: t('completed'), values: [`${block}.Total_Completed_Count`] },
  ],
});

export const groups: Group[] = [
  {
    title: 'Quorvi Leads',
    tiles: [
      {
        label: t('quorviLeads'),
        total: ['Leads.QUORVITotalLeads', 'Leads.QUORVITotalCapacity'],
        opens: offered(),
        columns: [
          { label: t('pending'), values: ['Leads.Pending_count'], opens: offered('4001') },
          { label: t('accept'), values: ['Leads.Accept_count'], opens: offered('4002') },
          { label: t('reject'), values: ['Leads.Reject_count'], opens: offered('4003') },
          { label: t('forward'), values: ['Leads.Forward_count'], opens: offered('4004') },
        ],
        wide: true,
      },
    ],
  },
  {
    title: t('myLeads'),
    tiles: [
      { label: 'Open', value: 'MyLeads.still_a_lead', opens: leadsOfStatus('still_a_lead_id') },
      { label: t('inProgress'), value: 'MyLeads.in_progress', opens: leadsOfStatus('in_progress_id') },
      { label: t('convertedToProject'), value: 'MyLeads.convert_enquiry', opens: leadsOfStatus('convert_enquiry_id') },
      { label: t('overDue'), value: 'MyLeads.over_due', opens: leadsOfStatus('over_due_id') },
      { label: t('enquiryLost'), value: 'MyLeads.archived', opens: leadsOfStatus('archived_id') },
      // The server spells the count and its status apart.
      { label: t('notInterested'), value: 'MyLeads.not_intrested', opens: leadsOfStatus('not_interested_id') },
      {
        label: t('notQualified'),
        value: 'MyLeads.not_qualified',
        opens: leadsOfStatus('not_qualified_id'),
        wide: true,
      },
    ],
  },
  {
    title: 'Lead Statistics',
    tiles: [
      {
        label: t('myLeads'),
        value: 'Leads_Statistics.Myleads.Total_lead_Count',
        capacity: 'Leads_Statistics.Myleads.Total_lead_Capacity_kW',
        opens: (): Target => ({ screen: 'LeadListScreen' }),
      },
      {
        label: t('siteSurvey'),
        value: 'Leads_Statistics.SiteSurvey.Total_sitesurvey_Count',
        capacity: 'Leads_Statistics.SiteSurvey.Total_sitesurvey_Capacity_kW',
        opens: leadsAtStage('SiteSurvey.sitesurvey_stage'),
      },
      {
        label: t('proposal'),
        value: 'Leads_Statistics.Proposal.Total_proposal_Count',
        capacity: 'Leads_Statistics.Proposal.Total_proposal_Capacity_kW',
        opens: leadsAtStage('Proposal.proposal_stage'),
      },
      { label: t('estimatedCost'), value: 'Leads_Statistics.Estimated_Amount.Total_estimated_cost', spaced: true },
      {
        label: t('commissioning'),
        value: 'Leads_Statistics.Commissioing.Total_Commissioning_Count',
        capacity: 'Leads_Statistics.Commissioing.Total_Commissioning_Capacity_kW',
        missing: '',
        opens: leadsAtStage('Commissioing.Commissioing_Stage'),
        wide: true,
      },
      {
        label: t('paymentReceived'),
        value: 'Leads_Statistics.Payment_Received.Total_payment_received_count',
        spaced: true,
      },
      {
        label: t('dataLogger'),
        value: 'Leads_Statistics.Data_Logger.Total_data_logger_count',
        capacity: 'Leads_Statistics.Data_Logger.Total_data_logger_capacity',
        otherCapacity: 'Data_Logger.Total_data_logger_capacity',
        missing: '',
        opens: (): Target => ({ screen: 'LeadListScreen', params: { dataloggerDashboardLead: '1' } }),
      },
    ],
  },
  {
    title: t('projectStatistics'),
    tiles: [
      {
        label: t('myProjects'),
        value: 'Myprojects.Total_Project_Count',
        capacity: 'Myprojects.Total_Project_Capacity_kW',
        opens: (): Target => ({ screen: 'ProjectsListScreen', params: { projectMy: '1' } }),
      },
      {
        label: t('siteSurvey'),
        value: 'SiteSurvey.Total_sitesurvey_Count',
        capacity: 'SiteSurvey.Total_sitesurvey_Capacity_kW',
        opens: projectsAtStage('SiteSurvey.sitesurvey_stage'),
      },
      {
        label: t('proposal'),
        value: 'Proposal.Total_proposal_Count',
        capacity: 'Proposal.Total_proposal_Capacity_kW',
        opens: projectsAtStage('Proposal.proposal_stage'),
      },
      {
        label: t('orderConfirmed'),
        value: 'OrderConfirm.Total_Order_Confirm_Count',
        capacity: 'OrderConfirm.Total_Order_Confirm_Capacity_kW',
        opens: (counts): Target => ({
          screen: 'ProjectsListScreen',
          params: { orderConfirmId: idAt(counts, 'OrderConfirm.Workorder_Status') },
        }),
      },
      { label: t('estimatedCost'), value: 'Estimated_Amount.Total_estimated_cost' },
      { label: t('paymentReceived'), value: 'Payment_Received.Total_payment_received_count' },
      {
        label: t('ppaUploaded'),
        value: 'PPADownload.Total_PPA_Download_Count',
        capacity: 'PPADownload.Total_PPA_Download_Capacity_kW',
      },
      {
        label: t('commissioning'),
        value: 'Commissioing.Total_Commissioning_Count',
        capacity: 'Commissioing.Total_Commissioning_Capacity_kW',
        missing: '',
        opens: projectsAtStage('Commissioing.Commissioing_Stage'),
      },
      {
        label: t('dataLogger'),
        value: 'Data_Logger.Total_data_logger_count',
        capacity: 'Data_Logger.Total_data_logger_capacity',
        missing: '',
        opens: (): Target => ({ screen: 'ProjectsListScreen', params: { datalogger: '1' } }),
        flat: true,
      },
      {
        label: t('materialDispatch'),
        missing: '',
        columns: [
          { label: t('pv'), values: ['MaterialDispatch.PvModuleCount', 'MaterialDispatch.PvModuleCapacity'] },
          { label: t('inverter'), values: ['MaterialDispatch.InverterCount', 'MaterialDispatch.InverterCapacity'] },
        ],
      },
    ],
  },
  {
    title: t('myFollowup'),
    tiles: [
      {
        label: t('myFollowup'),
        columns: [
          { label: 'Open', values: ['My_Followups.Open_count'], opens: followUps('Open_id') },
          { label: 'Reschedule', values: ['My_Followups.Reschedule_count'], opens: followUps('Reschedule_id') },
          { label: 'Close', values: ['My_Followups.Close_count'], opens: followUps('Close_id') },
          { label: 'All', values: ['My_Followups.All_count'], opens: followUps('All_id') },
        ],
        wide: true,
      },
    ],
  },
  {
    title: t('myTaskManagement'),
    tiles: [
      { label: t('pending'), value: 'My_Task_Management.Pending_count', opens: tasks('Pending_id') },
      { label: t('inprocess'), value: 'My_Task_Management.Inprocess_count', opens: tasks('Inprocess_id') },
      { label: t('completed'), value: 'My_Task_Management.Completed_count', opens: tasks('Completed_id') },
      { label: t('overDue'), value: 'My_Task_Management.Over_Due_count', opens: tasks('Over_Due_id') },
      { label: t('reassigned'), value: 'My_Task_Management.Reassigned_count', opens: tasks('Reassigned_id') },
      { label: t('cancelled'), value: 'My_Task_Management.Cancelled_count', opens: tasks('Cancelled_id') },
    ],
  },
  {
    title: t('projectActivities'),
    tiles: [
      activity(t('externalProject'), 'ExternalProject', '0'),
      activity(t('civilActivities'), 'CivilActivities'),
      activity('Electrical', 'Electrical'),
      activity(t('installationOfSystem'), 'InstallationOfSystem'),
    ],
  },
];

const application =
  (portalId: number, blocks = '') =>
  (label: string, block: string, count = 'application_count', capacity = 'Capacity'): Tile => ({
    label,
    value: `${blocks}${block}.${count}`,
    capacity: `${blocks}${block}.${capacity}`,
    missing: '',
    opens: (counts): Target => ({
      screen: 'MyApplicationList',
      params: { portalId, statusId: idAt(counts, `${blocks}${block}.application_status`) },
    }),
  });
const state = application(1);
const national = application(2, 'National_Portal_Application_Count.');

/** The applications for subsidies, by the portal on which they were made. */
export const portals = {
  state: {
    title: 'Duzured Ovidez',
    tiles: [
      state(
        t('applicationSubmitted'),
        'ApplicationSubmitted',
        'Total_Application_Submitted_Count',
        'Total_Application_Submitted_Capacity_kW',
      ),
      state(t('documentVerified'), 'DocumentVerified'),
      state(t('discomLetter'), 'DiscomLetter'),
      state(t('feasibilityApproved'), 'FeasibilityApproved'),
      state(t('ceiApproval'), 'CEIApproval'),
      state(t('workExecution'), 'WorkExecution'),
      state(t('ceiInspection'), 'CEIInspection'),
      state(t('meterInstallation'), 'MeterInstallation'),
      { ...state(t('subsidyClaimed'), 'SubsidyClaimed'), wide: true },
    ],
  },
  national: {
    title: 'National Portal',
    tiles: [
      national('Consumer Registered', 'ConsumerRegisterd'),
      national('Application Submission', 'ApplicationSubmission'),
      national('Feasibility Approve', 'FeasibilityApprove'),
      national('Vendor Selection', 'VendorSelection'),
      national('Work Start', 'WorkStart'),
      national('Solar Installation Details', 'SolarInstallationDetails'),
      national('Inspection', 'Inspection'),
      national('Project Commission', 'ProjectCommission'),
      national('Subsidy Request', 'SubsidyRequest'),
      national('Subsidy Disbursal', 'SubsidyDisbursal'),
    ],
  },
} satisfies Record<string, Group>;
