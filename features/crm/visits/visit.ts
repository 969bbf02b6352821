import { asText } from '#/core/values/conversions';
import { formatDay, formatTime, yearFirst } from '#/core/values/dates';
import type { Id } from '#/core/values/Id';
import { required, type Rules } from '#/ui/form/useForm';

export type ScheduledVisit = {
  sid?: Id | null;
  /** YYYY-MM-DD */
  s_date?: string | null;
  /** HH:MM */
  s_time?: string | null;
  schedule_purpose_id?: Id | null;
  schedule_visit_purpose?: string | null;
  address?: string | null;
  latitude?: string | number | null;
  longitude?: string | number | null;
  // What is on offer for it.
  is_completion?: unknown;
  is_reschedule?: unknown;
  is_acknowledge?: unknown;
};

export type VisitPurpose = { schedule_visit_purpose_id: Id; schedule_visit_purpose: string };

export type VisitBottomScreenParams = { type: 'CREATE' | 'EDIT'; projectId: Id; edit_item?: ScheduledVisit };

function hoursAndMinutes(time: string) {
  const [hours, min] = time.split(':');
  return { hours: hours || '00', min: min || '00' };
}

/** A new visit starts at this very minute. */
export function visitValues(visit: ScheduledVisit | undefined, now = new Date()) {
  if (!visit) return { purposeId: '', day: yearFirst(formatDay(now)), time: formatTime(now) };
  const { hours, min } = hoursAndMinutes(asText(visit.s_time));
  return { purposeId: asText(visit.schedule_purpose_id), day: asText(visit.s_date), time: `${hours}:${min}` };
}
type VisitValues = ReturnType<typeof visitValues>;

export const visitRules: Rules<VisitValues> = {
  purposeId: required('Please select a visit type'),
  day: required('Please select a date'),
  time: required('Please select a time'),
};

export const toFields = ({ type, projectId, edit_item }: VisitBottomScreenParams, values: VisitValues) => ({
  project_id: String(projectId),
  s_date: values.day,
  s_time: JSON.stringify(hoursAndMinutes(values.time)),
  schedule_purpose_id: values.purposeId,
  ...(type === 'EDIT' && { sid: asText(edit_item?.sid) }),
});
