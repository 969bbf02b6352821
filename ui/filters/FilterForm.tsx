import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { toast } from '#/core/api/tell';
import type { ServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { MultiChoiceField } from '#/ui/choices/MultiChoiceField';
import { RadioChoice } from '#/ui/choices/RadioChoice';
import { Button } from '#/ui/controls/Button';
import { DateField } from '#/ui/dates/DateField';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { TryAgainBar } from '#/ui/page/states';
import { dayProblem, emptied, type FilterGroup, filtersOf, firstError, shownGroups } from './groups';

type Props<Name extends string> = {
  groups: FilterGroup<Name>[];
  /** The filters in force. Names that no group has pass through. */
  filters: Record<Name, string>;
  /** Gets the whole record: the choices of "Apply", or every group's "" of "Clear". */
  onDone: (filters: Record<Name, string>) => void;
  /** Lets "Clear" only empty the form; "Apply" then hands that back. */
  clearStays?: boolean;
  /** What the choices are loaded from, so that the form can say why they are missing and ask again. */
  from?: ServerRecord<unknown>;
  /** Draws the fields and buttons alone, for a filter that stands in a sheet. */
  inSheet?: boolean;
};

/** The filter screen of a list, drawn from a table of its groups. */
export function FilterForm<Name extends string>({ groups, filters, onDone, clearStays, from, inSheet }: Props<Name>) {
  const [values, setValues] = useState(filters);

  function clear() {
    const empty = emptied(groups, values);
    setValues(empty);
    if (!clearStays) onDone(empty);
  }

  function apply() {
    const error = firstError(groups, values);
    if (error) toast(error);
    else onDone(filtersOf(groups, values));
  }

  const notice = from?.problem ? <TryAgainBar problem={from.problem} onPress={from.reload} /> : null;
  const fields = <FilterFields groups={groups} values={values} onChange={setValues} from={from} />;
  const buttons = <FilterButtons onClear={clear} onApply={apply} />;
  return inSheet ? (
    <View style={styles.sheet}>
      {notice}
      {fields}
      {buttons}
    </View>
  ) : (
    <Screen footer={buttons}>
      {notice}
      <Card style={styles.fields}>{fields}</Card>
    </Screen>
  );
}

/** "Clear" and "Apply", side by side. */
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
  from?: ServerRecord<unknown>;
};

function FilterFields<Name extends string>({ groups, values, onChange, from }: FieldsProps<Name>) {
  const [lastChanged, setLastChanged] = useState<Name>();
  return shownGroups(groups, values).map(group => {
    const { key, label } = group;
    const value = String(values[key] ?? '');
    const store = (text: string) => {
      setLastChanged(key);
      onChange({ ...values, [key]: text });
    };
    switch (group.kind) {
      case 'text':
        return (
          <FloatingTextInput
            key={key}
            label={label}
            inputValue={value}
            onChangeText={store}
            filter={group.filter}
            keyboardType={group.keyboard}
            error={group.error?.(values) ?? (key === lastChanged ? group.warning?.(values) : undefined)}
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
            alwaysSearchable={group.alwaysSearchable}
            from={from}
            onChange={store}
          />
        );
    }
  });
}

const styles = StyleSheet.create({
  fields: { gap: 8 },
  sheet: { padding: 20, gap: 16 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
