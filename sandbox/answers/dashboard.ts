import type { LeadStatus, Stage } from '../data/kinds';
import { leads, offers } from '../data/leads';
import { type Project, projects } from '../data/projects';
import { followUps } from '../data/staff/followUps';
import { narrowings, nationalBlocks, portalBlocks } from '../data/staff/statistics';
import { tasks } from '../data/staff/tasks';
import { type Answers, ok, withText } from '../engine/answers';

const filter_array = Object.fromEntries(
  Object.entries(narrowings).map(([name, { choices }]) => [name, withText(choices)]),
);

const shareOf = (fields: Record<string, string>) =>
  Object.values(narrowings).reduce(
    (share, { field, choices, shares }) =>
      share * (shares[choices.findIndex(({ id }) => String(id) === fields[field])] ?? 1),
    1,
  );

export const dashboardAnswers: Answers = {
  DashboardCountAndFilter: ({ fields, db }) => {
    const share = shareOf(fields);
    const count = (all: number) => Math.round(all * share);
    const kW = (all: number) => `${(all * share).toFixed(1)} kW`;
    const rupees = (all: number) => `₹ ${Math.round(all * share).toLocaleString('en-IN')}`;

    const [allProjects, allLeads, offered] = [projects.of(db), leads.of(db), offers.of(db)];
    const at = (rows: Project[], stage: Stage) => rows.filter(row => row.stage === stage);
    const logging = (rows: Project[]) => rows.filter(({ loggerStatus }) => loggerStatus);
    const number = (rows: unknown[]) => count(rows.length);
    const size = (rows: Project[]) => kW(rows.reduce((sum, { capacity }) => sum + capacity, 0));
    const offersIn = (status: number) => number(offered.filter(offer => offer.status === status));
    const leadsIn = (status: LeadStatus) => number(allLeads.filter(lead => lead.status === status));
    const followUpsIn = (statusId: number) => number(followUps.of(db).filter(one => one.statusId === statusId));
    const tasksIn = (statusId: number) => number(tasks.of(db).filter(task => task.statusId === statusId));

    // Leads and projects are counted by the same stages.
    const byStage = (rows: Project[]) => ({
      SiteSurvey: {
        Total_sitesurvey_Count: number(at(rows, 'Site Survey')),
        Total_sitesurvey_Capacity_kW: size(at(rows, 'Site Survey')),
        sitesurvey_stage: 8,
      },
      Proposal: {
        Total_proposal_Count: number(at(rows, 'Proposal')),
        Total_proposal_Capacity_kW: size(at(rows, 'Proposal')),
        proposal_stage: '11',
      },
      Commissioing: {
        Total_Commissioning_Count: number(at(rows, 'Commissioning')),
        Total_Commissioning_Capacity_kW: size(at(rows, 'Commissioning')),
        Commissioing_Stage: 14,
      },
      Data_Logger: { Total_data_logger_count: number(logging(rows)), Total_data_logger_capacity: size(logging(rows)) },
    });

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
          QUORVITotalLeads: number(offered),
          QUORVITotalCapacity: size(offered),
          Pending_count: offersIn(4001),
          Accept_count: offersIn(4002),
          Reject_count: offersIn(4003),
          Forward_count: offersIn(4004),
        },
        MyLeads: {
          still_a_lead: leadsIn('open'),
          still_a_lead_id: 1,
          in_progress: leadsIn('in_progress'),
          in_progress_id: 2,
          convert_enquiry: leadsIn('converted'),
          convert_enquiry_id: 3,
          over_due: leadsIn('over_due'),
          over_due_id: 4,
          archived: leadsIn('lost'),
          archived_id: 5,
          not_intrested: leadsIn('not_interested'),
          not_interested_id: 6,
          not_qualified: leadsIn('not_qualified'),
          not_qualified_id: 7,
        },
        Leads_Statistics: {
          Myleads: { Total_lead_Count: number(allLeads), Total_lead_Capacity_kW: size(allLeads) },
          ...byStage(allLeads),
          Estimated_Amount: { Total_estimated_cost: rupees(18_420_000) },
          Payment_Received: { Total_payment_received_count: rupees(640_500) },
        },
        Myprojects: { Total_Project_Count: number(allProjects), Total_Project_Capacity_kW: size(allProjects) },
        ...byStage(allProjects),
        OrderConfirm: {
          Total_Order_Confirm_Count: number(at(allProjects, 'Work Order')),
          Total_Order_Confirm_Capacity_kW: size(at(allProjects, 'Work Order')),
          Workorder_Status: 1,
        },
        Estimated_Amount: { Total_estimated_cost: rupees(62_175_000) },
        Payment_Received: { Total_payment_received_count: rupees(41_380_750) },
        PPADownload: { Total_PPA_Download_Count: count(6), Total_PPA_Download_Capacity_kW: kW(480) },
        MaterialDispatch: {
          PvModuleCount: count(1846),
          PvModuleCapacity: kW(996.8),
          InverterCount: count(58),
          InverterCapacity: kW(910),
        },
        My_Followups: {
          Open_count: followUpsIn(1),
          Open_id: 1,
          Reschedule_count: followUpsIn(2),
          Reschedule_id: 2,
          Close_count: followUpsIn(3),
          Close_id: 3,
          All_count: number(followUps.of(db)),
          All_id: 0,
        },
        My_Task_Management: {
          Pending_count: tasksIn(1),
          Pending_id: 1,
          Inprocess_count: tasksIn(2),
          Inprocess_id: 2,
          Completed_count: tasksIn(3),
          Completed_id: 3,
          Over_Due_count: tasksIn(4),
          Over_Due_id: 4,
          Reassigned_count: tasksIn(5),
          Reassigned_id: 5,
          Cancelled_count: tasksIn(6),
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
