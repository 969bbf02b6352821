import { useState } from 'react';
import { t } from '#/core/i18n/translate';
import { monthNames } from '#/core/values/dates';
import { PickField } from '#/ui/form/PickField';
import { MonthYearSheet } from './MonthYearSheet';

export type MonthYearProps = {
  selectedDate?: Date;
  /** Gets the first day of what was selected. */
  onDateSelect?: (date: Date) => void;
};

/** A field for a month of a year, or for a year alone. It starts at the given date and then keeps its own. */
export function MonthYearField({ selectedDate, onDateSelect, yearOnly }: MonthYearProps & { yearOnly?: boolean }) {
  const [held, setHeld] = useState(() => selectedDate ?? new Date());
  const [marked, setMarked] = useState<Date>();
  const shown = marked ?? held;
  const year = String(shown.getFullYear());

  return (
    <PickField
      label={yearOnly ? t('selectYear') : undefined}
      name={yearOnly ? undefined : t('selectMonthYear')}
      shown={yearOnly ? year : `${monthNames[shown.getMonth()]} ${year}`}
    >
      {(open, close) => (
        <MonthYearSheet
          yearOnly={yearOnly}
          open={open}
          date={held}
          onMark={setMarked}
          onClose={() => {
            setMarked(undefined); // without "Select" the field shows again what its screen holds
            close();
          }}
          onSelect={date => {
            setHeld(date);
            onDateSelect?.(date);
          }}
        />
      )}
    </PickField>
  );
}
