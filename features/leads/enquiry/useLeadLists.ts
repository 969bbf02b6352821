import type { ServerList } from '#/core/api/listOf';
import { SOMETHING_WENT_WRONG } from '#/core/api/tell';
import { type ChangeableRecord, useServerRecord } from '#/core/api/useServerRecord';
import type { Choice } from '#/ui/choices/choices';

type ListName =
  | 'source_lead'
  | 'branchList'
  | 'project_type'
  | 'inquiry_status'
  | 'followScheduleTimeSlot'
  | 'followCategory'
  | 'taskAssignTo'
  | 'taskCategory'
  | 'taskStatus'
  | 'Bussiness_model'
  | 'Metering'
  | 'scheme';

type Reply = { type?: string; msg?: string } & { [Name in ListName]?: ServerList<Choice> };

export type LeadFormLists = ChangeableRecord<Reply>;

/** The lists that the lead form chooses from. They count whatever the reply's `type`, as long as it brings any. */
export function useLeadLists(enquiryId?: string): LeadFormLists {
  const fields = { random: 'XYZ', ...(enquiryId !== undefined && { inquiry_id: enquiryId }) };
  const lists = useServerRecord<Reply>('createEnquiryDropdown', fields, { okWhen: 'any' });
  const { reply } = lists;
  if (!reply || reply.type === 'ok' || Object.values(reply).some(Array.isArray)) return lists;
  return { ...lists, reply: undefined, problem: reply.msg || SOMETHING_WENT_WRONG };
}
