import { saysOne } from '#/core/api/flags';
import type { ServerList } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { asText, textsOf } from '#/core/values/conversions';
import { today } from '#/core/values/dates';
import type { Id } from '#/core/values/Id';
import type { FollowUpRecord } from '#/domain/followUps/followUpRecord';
import { type Choice, choicesFrom } from '#/ui/choices/choices';
import type { Rules } from '#/ui/form/useForm';

export type AddFollowUpParams = {
  /** "E" an enquiry, "L" a lead, "P" a project. */
  followUpFor: string;
  /** The id of that record; of an existing follow-up its `SRN`. */
  followupConnectId: Id;
  /** "0" new, with an empty `followUpId`; "1" existing. */
  followUpFrom: '0' | '1';
  followUpId: string;
  lead_id?: Id;
  isLeadAdd?: unknown;
};

export type FollowUpSettings = {
  /** Of a new follow-up it holds what that will be about. */
  result?: FollowUpRecord | null;
  /** The number 0 while it is open; anything else means closed. */
  is_status_closed?: unknown;
  timeSlots?: ServerList<Choice>;
  todayTimeSlot?: ServerList<Choice>;
  category?: ServerList<Choice>;
};

/** The follow-up, and what can be chosen for it. */
export const useFollowUpSettings = (params: AddFollowUpParams) =>
  useServerRecord<FollowUpSettings>(
    'followupSettings',
    {
      followup_connect_id: asText(params.followupConnectId),
      followup_for: params.followUpFor,
      follwup_from: params.followUpFrom,
      followup_id: params.followUpId,
    },
    { onFocus: 'afterWrite' }, // a move whose answer was lost may be there
  );

/** Categories and time slots are saved as their texts. */
export const byText = (choices: ServerList<Choice>) => choicesFrom(choices, 'text', 'text');

/** Today only the slots that haven't passed are on offer. */
export const slotsOn = (day: string, { timeSlots, todayTimeSlot }: FollowUpSettings) =>
  byText(day === today() ? todayTimeSlot : timeSlots);

export const followUpValues = (record: FollowUpRecord) => ({
  ...textsOf(['contact_name', 'contact_number', 'category', 'schedule_date', 'schedule_time_slot', 'remarks'], record),
  notifies: saysOne(record.is_notify),
});
export type FollowUpValues = ReturnType<typeof followUpValues>;

export const NO_DATE = 'Please select date';

/** Blanks count as a remark. */
export const newFollowUpRules: Rules<FollowUpValues> = {
  schedule_date: day => !day && NO_DATE,
  schedule_time_slot: slot => !slot && 'please select time',
  category: category => !category && 'please select category',
  remarks: remarks => !remarks && 'please write remark',
};

/** The request of a save. That of an edit adds the follow-up's id. */
export const toFields = (record: FollowUpRecord, values: FollowUpValues) => ({
  followup_connect_id: asText(record.SRN),
  category: values.category,
  schedule_date: values.schedule_date,
  schedule_time_slot: values.schedule_time_slot,
  followup_for: asText(record.followup_for),
  contact_name: values.contact_name,
  contact_number: values.contact_number,
  remarks: values.remarks,
  is_notify: values.notifies ? '1' : '0',
});

export const noChange = { day: '', slot: '', remarks: '' };

/** Closes or moves a follow-up, tells the user, and says whether the server took it. Blank remarks keep the former. */
export async function closeAndReSchedule(
  action: 'close' | 'move',
  followUp: Pick<FollowUpRecord, 'id' | 'remarks'>,
  { day, slot, remarks }: typeof noChange,
) {
  return tell(
    await send('closeandreschedule', {
      followup_id: asText(followUp.id),
      close_or_reschedule: action === 'close' ? '1' : '2',
      schedule_date: day,
      timeslot: slot,
      remarks: remarks.trim() ? remarks : asText(followUp.remarks).trim(),
    }),
  );
}
