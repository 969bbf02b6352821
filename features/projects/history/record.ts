import type { ServerList } from '#/core/api/listOf';
import type { Id } from '#/core/values/Id';
import type { Loose } from '#/core/values/Loose';
import type { FollowUpRecord } from '#/domain/followUps/followUpRecord';
import type { PaymentMilestone } from '#/domain/payments/milestones';
import type { ListedBuilding } from '#/domain/projects/BuildingCard';
import type { Choice } from '#/ui/choices/choices';

/** A part of the record that is read through a table of labels. */
export type Details = Record<string, Loose>;

type With<Field extends string> = Partial<Record<Field, string | null>>;

export type Payments = Partial<
  Record<'work_order_confirmed_date' | 'net_payable_amount' | 'receive_amount' | 'pending_amount', Loose>
> & {
  milestone_data?: ServerList<PaymentMilestone>;
  payment_method?: ServerList<Choice>;
  MiltestoneDropDown?: ServerList<Choice>;
};

export type ProposalVersion = { version: Loose; date: Loose };

export type Complaint = With<'ticket_no' | 'project_name' | 'subject' | 'status' | 'assigned_to' | 'created_date'> & {
  ticket_id: Id;
  project_id: Id;
};

type FollowUp = FollowUpRecord & With<'schedule_at'>;

export type Task = With<'project_name' | 'task_category' | 'status' | 'description' | 'assign_user' | 'task_date'> & {
  id: Id;
  duration: Loose;
};

/** The number 1 shows a section. */
export type ShowFlag = `${
  | 'site_survey'
  | 'commercial'
  | 'workOrder'
  | 'payment'
  | 'proposal'
  | 'dispatch'
  | 'o_m'
  | 'followup'
  | 'task'}_is_show`;

export type ProjectHistoryData = Partial<Record<ShowFlag, unknown>> & {
  lead_details?: Details | null;
  project_details?: Details | null;
  site_survey_details?: ServerList<ListedBuilding>;
  commercial_details?: Details | null;
  work_order_details?: Details | null;
  payments_details?: Payments | null;
  proposal_details?: { versions?: ServerList<ProposalVersion> } | null;
  dispatch_material_details?: { dispatch_details?: ServerList<Details> } | null;
  o_m_details?: ServerList<Complaint>;
  follow_up_details?: ServerList<FollowUp>;
  task_details?: ServerList<Task>;
};
