import { MonthYearField, type MonthYearProps } from './MonthYearField';

/** Follows its date: one that arrives later, with a loaded record for instance, replaces the month shown. */
export function CustomMonthYear({ selectedDate, onDateSelect }: MonthYearProps) {
  const month = selectedDate && `${selectedDate.getFullYear()}-${selectedDate.getMonth()}`;
  return <MonthYearField key={month} selectedDate={selectedDate} onDateSelect={onDateSelect} />;
}
