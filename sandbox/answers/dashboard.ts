import { projects } from '../data/projects';
import { type Answers, ok } from '../engine/answers';

// What the numbers can be narrowed to, with the share of them that remains.
const lists = {
  TypesOfProjects: {
    field: 'para_project_type_id',
    choices: [
      ['Rooftop', 0.8],
      ['Ground Mounted', 0.15],
      ['Solar Pump', 0.05],
    ],
  },
  coworkerlist: {
    field: 'created_by',
    choices: [
      ['Arjun Deshmane', 0.4],
      ['Lata Verghis', 0.35],
      ['Vikram Ilangovan', 0.2],
      ['Thirunavukkarasu Venkatasubramanian Iyer', 0.05],
    ],
  },
  branchlist: {
    field: 'branch_id',
    choices: [
      ['Sundarvel (Head Office)', 0.6],
      ['Ratankosh', 0.3],
      ['Kesarkhed', 0.1],
    ],
  },
  categoryTypeList: {
    field: 'customer_type',
    choices: [
      ['Residential', 0.5],
      ['Industrial', 0.2],
      ['Commercial', 0.15],
      ['Government', 0.1],
      ['Agriculture', 0.05],
    ],
  },
  schemeList: {
    field: 'scheme_id',
    choices: [
      ['National Rooftop Subsidy for Homes and Housing Societies', 0.5],
      ['State Farm Pumps', 0.1],
      ['Without a scheme', 0.4],
    ],
  },
  dateRange: {
    field: 'date_range_id',
    choices: [
      ['Today', 0.02],
      ['Yesterday', 0.03],
      ['Last 7 days', 0.1],
      ['This Month', 0.3],
      ['This Year', 0.9],
      ['Custom Range', 0.2],
    ],
  },
} satisfies Record<string, { field: string; choices: [text: string, share: number][] }>;

const filter_array = Object.fromEntries(
  Object.entries(lists).map(([name, { choices }]) => [name, choices.map(([text], index) => ({ id: index + 1, text }))]),
);

const shareOf = (fields: Record<string, string>) =>
  Object.values(lists).reduce((share, { field, choices }) => share * (choices[Number(fields[field]) - 1]?.[1] ?? 1), 1);

const portalBlocks = [
  'DocumentVerified',
  'DiscomLetter',
  'FeasibilityApproved',
  'CEIApproval',
  'WorkExecution',
  'CEIInspection',
  'MeterInstallation',
  'SubsidyClaimed',
];
const nationalBlocks = [
  'ConsumerRegisterd',
  'ApplicationSubmission',
  'FeasibilityApprove',
  'VendorSelection',
  'WorkStart',
  'SolarInstallationDetails',
  'Inspection',
  'ProjectCommission',
  'SubsidyRequest',
  'SubsidyDisbursal',
];

export const dashboardAnswers: Answers = {
  DashboardCountAndFilter: ({ fields, db }) => {
    const share = shareOf(fields);
    const count = (all: number) => Math.round(all * share);
    const kW = (all: number) => `${(all * share).toFixed(1)} kW`;
    const rupees = (all: number) => `₹ ${Math.round(all * share).toLocaleString('en-IN')}`;

    const all = projects.of(db);
    const at = (stage?: string) => all.filter(project => !stage || project.stage === stage);
    const size = (stage?: string) => kW(at(stage).reduce((sum, { capacity }) => sum + capacity, 0));
    const number = (stage?: string) => count(at(stage).length);

    // Fewer applications reach each further step.
    const steps = (blocks: string[], first: number) =>
      Object.fromEntries(
        blocks.map((block, index) => {
          const reached = Math.round(first * 0.86 ** index);
          return [
            block,
            { application_count: count(reached), Capacity: kW(reached * 4.3), application_status: index + 2 },
          ];
        }),
      );

    return ok({
      result: {
        filter_array,
        Leads: {
          QUORVITotalLeads: count(46),
          QUORVITotalCapacity: kW(238),
          Pending_count: count(9),
          Accept_count: count(27),
          Reject_count: count(6),
          Forward_count: count(4),
        },
        MyLeads: {
          still_a_lead: count(38),
          still_a_lead_id: 1,
          in_progress: count(21),
          in_progress_id: 2,
          convert_enquiry: count(64),
          convert_enquiry_id: 3,
          over_due: count(7),
          over_due_id: 4,
          archived: count(12),
          archived_id: 5,
          not_intrested: count(18),
          not_interested_id: 6,
          not_qualified: count(5),
          not_qualified_id: 7,
        },
        Leads_Statistics: {
          Myleads: { Total_lead_Count: count(165), Total_lead_Capacity_kW: kW(1284.5) },
          SiteSurvey: { Total_sitesurvey_Count: count(52), Total_sitesurvey_Capacity_kW: kW(418), sitesurvey_stage: 8 },
          Proposal: { Total_proposal_Count: count(31), Total_proposal_Capacity_kW: kW(296.4), proposal_stage: 11 },
          Estimated_Amount: { Total_estimated_cost: rupees(18_420_000) },
          Commissioing: {
            Total_Commissioning_Count: count(4),
            Total_Commissioning_Capacity_kW: kW(17.6),
            Commissioing_Stage: 14,
          },
          Payment_Received: { Total_payment_received_count: rupees(640_500) },
          Data_Logger: { Total_data_logger_count: count(3) },
        },
        Myprojects: { Total_Project_Count: number(), Total_Project_Capacity_kW: size() },
        SiteSurvey: {
          Total_sitesurvey_Count: number('Site Survey'),
          Total_sitesurvey_Capacity_kW: size('Site Survey'),
          sitesurvey_stage: 8,
        },
        Proposal: {
          Total_proposal_Count: number('Proposal'),
          Total_proposal_Capacity_kW: size('Proposal'),
          proposal_stage: 11,
        },
        OrderConfirm: {
          Total_Order_Confirm_Count: number('Work Order'),
          Total_Order_Confirm_Capacity_kW: size('Work Order'),
          Workorder_Status: 1,
        },
        Estimated_Amount: { Total_estimated_cost: rupees(62_175_000) },
        Payment_Received: { Total_payment_received_count: rupees(41_380_750) },
        PPADownload: { Total_PPA_Download_Count: count(6), Total_PPA_Download_Capacity_kW: kW(480) },
        Commissioing: {
          Total_Commissioning_Count: number('Commissioning'),
          Total_Commissioning_Capacity_kW: size('Commissioning'),
          Commissioing_Stage: 14,
        },
        Data_Logger: { Total_data_logger_count: count(19), Total_data_logger_capacity: kW(612.5) },
        MaterialDispatch: {
          PvModuleCount: count(1846),
          PvModuleCapacity: kW(996.8),
          InverterCount: count(58),
          InverterCapacity: kW(910),
        },
        My_Followups: {
          Open_count: count(14),
          Open_id: 1,
          Reschedule_count: count(5),
          Reschedule_id: 2,
          Close_count: count(83),
          Close_id: 3,
          All_count: count(102),
          All_id: 0,
        },
        My_Task_Management: {
          Pending_count: count(11),
          Pending_id: 1,
          Inprocess_count: count(6),
          Inprocess_id: 2,
          Completed_count: count(74),
          Completed_id: 3,
          Over_Due_count: count(3),
          Over_Due_id: 4,
          Reassigned_count: count(2),
          Reassigned_id: 5,
          Cancelled_count: 0,
          Cancelled_id: 6,
        },
        ExternalProject: { Total_Assigned_Count: count(8), Total_Completed_Count: count(5) },
        CivilActivities: { Total_Assigned_Count: count(17), Total_Completed_Count: count(12) },
        Electrical: { Total_Assigned_Count: count(15), Total_Completed_Count: count(9) },
        InstallationOfSystem: { Total_Assigned_Count: count(13), Total_Completed_Count: count(8) },
        ApplicationSubmitted: {
          Total_Application_Submitted_Count: count(96),
          Total_Application_Submitted_Capacity_kW: kW(412.8),
          application_status: 1,
        },
        ...steps(portalBlocks, 88),
        National_Portal_Application_Count: steps(nationalBlocks, 71),
      },
    });
  },
};
