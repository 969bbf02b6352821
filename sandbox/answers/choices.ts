import { branches } from '../data/branches';
import { coworkers } from '../data/coworkers';
import {
  businessModels,
  categories,
  dateRanges,
  followUpCategories,
  followUpStatuses,
  leadStatuses,
  meterings,
  priorities,
  projectTypes,
  schemes,
  sources,
  timeSlots,
} from '../data/kinds';
import { taskCategories, taskStatuses } from '../data/staff/tasks';
import { type Answers, ok, withText } from '../engine/answers';

const yesOrNo = [
  { id: 1, name: 'Yes' },
  { id: 0, name: 'No' },
];

const named = (rows: { id: number; text: string }[]) => rows.map(({ id, text }) => ({ id, name: text }));

const enquiryStatuses = leadStatuses.map(({ id, name }) => ({ id, name }));
const statusesOfLeads = leadStatuses.map(({ asLead }) => asLead);

/** The lists to choose from that the forms and filters of several features share. */
export const choicesAnswers: Answers = {
  getBillCategory: () => ok({ data: { bill_category: categories } }),

  leadsdropdown: () =>
    ok({
      category: categories,
      project_type: projectTypes,
      areaType: [
        { id: 2001, value: 'sq mt' },
        { id: 2002, value: 'sq ft' },
      ],
      priority: priorities,
      source_lead: sources,
      status_lead: statusesOfLeads,
      inquiry_status: enquiryStatuses,
      branchList: branches.map(({ id, name, dealers }) => ({ id, text: name, child: dealers && withText(dealers) })),
      followScheduleTimeSlot: timeSlots,
      followCategory: followUpCategories,
      taskAssignTo: coworkers.map(({ id, name }) => ({ id: String(id), name })),
      taskCategory: named(taskCategories),
      taskStatus: named(taskStatuses),
      Bussiness_model: businessModels,
      Metering: meterings,
      scheme: schemes,
    }),

  solarQuoteDropDown: ({ account }) =>
    ok({
      result: {
        is_admin: account?.record.is_admin ?? 0,
        displaypriority: 1,
        project_type: projectTypes,
        co_workers: coworkers.map(({ id, name }) => ({ id, customer_id: id, name })),
        enquiry_assign_to: [
          { id: 1, name: 'Assigned' },
          { id: 0, name: 'Not Assigned' },
        ],
        status_list: enquiryStatuses,
        lead_status_list: statusesOfLeads,
        category_list: categories,
        Priority: priorities,
        followup_list: yesOrNo,
        comman_meter_list: yesOrNo,
        sg_lead_list: yesOrNo,
        network_list: schemes,
        branch_list: branches.map(({ id, name }) => ({ id: String(id), name })),
      },
    }),

  followUp_list_dropdown: () =>
    ok({
      result: {
        statusArr: withText(followUpStatuses),
        followupArr: [
          { id: 'E', text: 'Enquiry' },
          { id: 'L', text: 'Lead' },
          { id: 'P', text: 'Project' },
        ],
        Lead_Enquiry_category: withText(followUpCategories),
        coworkerlist: withText(coworkers),
        branchArr: withText(branches),
        Daterange: withText(dateRanges),
      },
    }),
};
