/*
 * Asks the server in one request for up to fourteen named choice lists. Any of them may be absent
 * from the reply, so whoever reads one has to cope with `undefined`.
 */
import type { ServerList } from '#/core/api/listOf';
import { type ChangeableRecord, useServerRecord } from '#/core/api/useServerRecord';
import type { Choice } from '#/ui/choices/choices';

type ListName =
  | 'source_lead'
  | 'priority'
  | 'category'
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

type Reply = { [Name in ListName]?: ServerList<Choice> };

export type EnquiryLists = ChangeableRecord<Reply>;

/** The lists that the forms for enquiries and for leads choose from. */
export function useEnquiryLists(enquiryId?: string): EnquiryLists {
  // Only `undefined` leaves `inquiry_id` out, because spreading `false` adds no field; an empty
  // text would still be sent.
  const fields = { random: 'XYZ', ...(enquiryId !== undefined && { inquiry_id: enquiryId }) };
  return useServerRecord<Reply>('createEnquiryDropdown', fields, { okWhen: 'lists' });
}
