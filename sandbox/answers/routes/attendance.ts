import { formatDay, formatDayAndTime, parseDay, timeOf } from '#/core/values/dates';
import { coworkerName, coworkers } from '../../data/coworkers';
import { dateRanges } from '../../data/kinds';
import { type WorkingDay, workingDays } from '../../data/staff/attendance';
import { type Answers, type Ask, ok, page, refused, withText } from '../../engine/answers';
import { fits, isInRange, whoAsks } from '../narrowing';

const USUAL_DAY = 9 * 60; // minutes

function entryOf(day: WorkingDay) {
  const minutes = day.out ? Math.max(0, Math.round((day.out.getTime() - day.in.getTime()) / 60_000)) : 0;
  return {
    customer_name: coworkerName(day.coworkerId),
    first_check_in: formatDayAndTime(day.in),
    chek_out_time: day.out ? formatDayAndTime(day.out) : '',
    total_time: timeOf(minutes),
    over_time: timeOf(Math.max(0, minutes - USUAL_DAY)),
  };
}

const lastDayOf = (ask: Ask) => workingDays.of(ask.db).find(({ coworkerId }) => coworkerId === whoAsks(ask));
const isCheckedIn = (ask: Ask) => lastDayOf(ask)?.out === null;

export const attendanceAnswers: Answers = {
  attendanceList: ask => {
    const { fields, db } = ask;
    const found = workingDays
      .of(db)
      .filter(day => fits(fields.coworker, day.coworkerId) && isInRange(day.in, fields.followup_time, fields));
    const { result, page_count } = page(found.map(entryOf), fields.page, Number(fields.limit));
    return ok({ data: result, page_count, is_check_out_hide: isCheckedIn(ask) ? 0 : 1, is_coworker_show: 1 });
  },

  attendanceManagement: ask => {
    const { latitude, longitude, address, status, datetime } = ask.fields;
    const at = parseDay(datetime);
    const last = lastDayOf(ask);
    if (!latitude || !longitude || !address || !at) return refused('Location and time are required.');
    if (status === '2') {
      if (last?.out !== null) return refused('You have not checked in.');
      last.out = at;
      return ok({ msg: 'Checked out.' });
    }
    if (isCheckedIn(ask)) return refused('You have already checked in.');
    if (last && formatDay(last.in) === formatDay(at)) last.out = null;
    else workingDays.of(ask.db).unshift({ coworkerId: whoAsks(ask), in: at, out: null });
    return ok({ msg: 'Checked in.' });
  },

  attendanceFilterDropdown: () =>
    ok({ result: { coworkerlist: withText(coworkers), Daterange: withText(dateRanges) } }),
};
