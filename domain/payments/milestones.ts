import type { ServerList } from '#/core/api/listOf';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { sameId } from '#/ui/choices/choices';

/** In rupees, as a number or as a text. */
export type Amount = string | number | null;
type Flag = string | number | null;

/** One sum that was received for a milestone. */
export type MilestoneReceipt = {
  id: Id;
  milestone?: string | null;
  receive_amount?: Amount;
  receipt_date?: string | null;
  payment_methodname?: string | null;
  reference_no?: string | null;
  /** A picture of the receipt. */
  file_name?: string | null;
  /** The address of the receipt's document, without its ending. */
  payment_receipt_link?: string | null;
};

/** One step of a project's payment plan. */
export type PaymentMilestone = {
  id: Id;
  milestone_dropdown_id?: Id | null;
  milestone_dropdown_name?: string | null;
  milestone?: string | null;
  percentage?: string | number | null;
  amount?: Amount;
  receive_amount?: Amount;
  pending_amount?: Amount;
  total_receiveable_amount?: Amount;
  previous_receive_amount?: Amount;
  previous_pending_amount?: Amount;
  due_date?: string | null;
  /** 1 completed, 0 pending, anything else open. */
  is_completed?: Flag;
  /** 1 fixes percentage and amount. */
  read_only_detail?: Flag;
  is_last_milestone_id?: Flag;
  payment_milestone_detail?: ServerList<MilestoneReceipt>;
};

/** Among the names of milestones, the one that stands for a name of its own. */
export const OWN_NAME = 6;

export const milestoneName = ({ milestone_dropdown_id, milestone, milestone_dropdown_name }: PaymentMilestone) =>
  asText(sameId(milestone_dropdown_id, OWN_NAME) ? milestone : milestone_dropdown_name);
