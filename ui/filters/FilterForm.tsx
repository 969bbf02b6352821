import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { toast } from '#/core/api/tell';
import { t } from '#/core/i18n/translate';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { MultiChoiceField } from '#/ui/choices/MultiChoiceField';
import { RadioChoice } from '#/ui/choices/RadioChoice';
import { Button } from '#/ui/controls/Button';
import { DateField } from '#/ui/dates/DateField';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { dayProblem, emptied, type FilterGroup, filtersOf } from './groups';

type Props<Name extends string> = {
  groups: FilterGroup<Name>[];
  /** The filters in force. Names that no group has pass through. */
  filters: Record<Name, string>;
  /** Gets the whole record: the choices of "Apply", or every group's "" of "Clear". */
  onDone: (filters: Record<Name, string>) => void;
  /** Lets "Clear" only empty the form; "Apply" then hands that back. */
  clearStays?: boolean;
};

/** The filter screen of a list, drawn from a table of its groups. */
export function FilterForm<Name extends string>({ groups, filters, onDone, clearStays = false }: Props<Name>) {
  const [values, setValues] = useState(filters);

  function clear() {
    const empty = emptied(groups, values);
    setValues(empty);
    if (!clearStays) onDone(empty);
  }

  return (
    <Screen footer={<FilterButtons onClear={clear} onApply={() => onDone(filtersOf(groups, values))} />}>
      <Card style={styles.fields}>
        <FilterFields groups={groups} values={values} onChange={setValues} />
      </Card>
    </Screen>
  );
}

export const FilterButtons = ({ onClear, onApply }: { onClear: () => void; onApply: () => void }) => (
  <View style={styles.buttons}>
    <Button title={t('clear')} look="quiet" onPress={onClear} style={styles.button} />
    <Button title={t('apply')} onPress={onApply} style={styles.button} />
  </View>
);

type FieldsProps<Name extends string> = {
  groups: FilterGroup<Name>[];
  values: Record<Name, string>;
  onChange: (values: Record<Name, string>) => void;
};

/** The groups alone, for a filter that stands in a sheet. */
export function FilterFields<Name extends string>({ groups, values, onChange }: FieldsProps<Name>) {
  return groups
    .filter(({ shown }) => !shown || shown(values))
    .map(group => {
      const { key, label } = group;
      const value = String(values[key] ?? '');
      const store = (text: string) => onChange({ ...values, [key]: text });
      switch (group.kind) {
        case 'text':
          return (
            <FloatingTextInput
              key={key}
              label={label}
              inputValue={value}
              onChangeText={text => (group.accept ? group.accept(text, store) : store(text))}
              keyboardType={group.keyboard}
              error={group.error?.(values)}
            />
          );
        case 'date': {
          const fits = (day?: string) => {
            const problem = dayProblem(groups, group, values, day);
            toast(problem);
            return !problem;
          };
          return (
            <DateField
              key={key}
              label={label}
              value={value}
              onChange={day => fits(day) && store(day)}
              mayOpen={() => fits()}
            />
          );
        }
        case 'several':
          return (
            <MultiChoiceField
              key={key}
              label={label}
              title={group.title ?? label}
              choices={group.choices}
              value={value.split('#').filter(Boolean)}
              onChange={ids => store(ids.join('#'))}
            />
          );
        default:
          return group.inView ? (
            <RadioChoice key={key} label={label} value={value} choices={group.choices} onChange={store} />
          ) : (
            <ChoiceField
              key={key}
              label={label}
              title={group.title ?? label}
              value={value}
              choices={group.choices}
              onChange={store}
            />
          );
      }
    });
}

const styles = StyleSheet.create({
  fields: { gap: 8 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
