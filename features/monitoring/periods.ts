import { formatDay } from '#/core/values/dates';
import type { Period } from './chartData';

/** The fields that name a period. Those that it doesn't use go empty; `day` is in the form that the operation takes. */
export function periodFields(type: Period, day: string, monthOrYear: Date) {
  const [, month = '', year = ''] = formatDay(monthOrYear).split('-');
  return {
    type,
    log_date: type === 'D' ? day : '',
    log_month: type === 'M' ? month : '',
    log_year: type === 'M' || type === 'Y' ? year : '',
  };
}
