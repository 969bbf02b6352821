import { push } from '#/core/navigation/navigation';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';

/** A planned contact about an enquiry, a lead or a project. Each operation fills the fields that it has. */
export type FollowUpRecord = {
  id?: Id | null;
  /** The number of the enquiry, lead or project. */
  SRN?: Id | null;
  /** "E" an enquiry, "L" a lead, "P" a project. */
  followup_for?: string | null;
  followup_Name?: string | null;
  contact_name?: string | null;
  contact_number?: Id | null;
  /** Category and time slot travel as their texts, not as ids. */
  category?: string | null;
  schedule_date?: string | null;
  schedule_time_slot?: string | null;
  remarks?: string | null;
  is_notify?: Id | null;
  status?: string | null;
  stage?: string | null;
  created_by?: string | null;
  activity_by?: string | null;
  activity_at?: string | null;
};

/** Opens the form of a follow-up that exists. */
export const openFollowUp = ({ id, SRN, followup_for }: FollowUpRecord) =>
  push('AddFollowUp', {
    followUpFor: asText(followup_for),
    followupConnectId: SRN ?? '',
    followUpFrom: '1',
    followUpId: asText(id),
  });
