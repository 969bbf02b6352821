import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '#/core/i18n/translate';
import { RadioChoice } from '#/ui/choices/RadioChoice';
import { Button } from '#/ui/controls/Button';
import { FilterButtons } from '#/ui/filters/FilterForm';
import { CustomBottomSheet } from '#/ui/overlays/CustomBottomSheet';
import { FollowUpTopBar } from '#/ui/page/FollowUpTopBar';
import { useHeader } from '#/ui/page/useHeader';

const ALL = 'all'; // a choice can't have the empty id
export const PAID = '1';

type Options = {
  paid: string;
  unpaid: string;
  clears?: boolean;
  /** The text that the list is searched for: another one starts the list anew. */
  search?: string;
};

const valueOf = (choice: string) => (choice === ALL ? '' : choice);

/**
 * The header's filter of a list of requests. `value` is "1" for the paid ones, "0" for the others and "" for all;
 * `round` counts the times that it has started the list anew. A choice that was left without "Apply" counts from the
 * next first page on, so that no list holds pages of two filters.
 */
export function usePaidFilter({ paid, unpaid, clears = false, search }: Options) {
  const [open, setOpen] = useState(false);
  const [chosen, setChosen] = useState(ALL);
  const [inForce, setInForce] = useState({ value: '', round: 0, search });
  if (inForce.search !== search) setInForce({ ...inForce, value: valueOf(chosen), search });
  useHeader({ right: <FollowUpTopBar filterIcon="filter-outline" onFilterPress={() => setOpen(true)} /> });

  function apply(choice: string) {
    setOpen(false);
    setChosen(choice);
    setInForce(known => ({ ...known, value: valueOf(choice), round: known.round + 1 }));
  }

  const choices = [
    { id: ALL, text: 'All' },
    { id: PAID, text: paid },
    { id: '0', text: unpaid },
  ];
  const sheet = (
    <CustomBottomSheet isVisible={open} toggleModal={() => setOpen(false)} title={t('filterBy')}>
      <View style={styles.sheet}>
        <RadioChoice choices={choices} value={chosen} onChange={setChosen} />
        {clears ? (
          <FilterButtons onClear={() => apply(ALL)} onApply={() => apply(chosen)} />
        ) : (
          <Button title={t('apply')} onPress={() => apply(chosen)} />
        )}
      </View>
    </CustomBottomSheet>
  );
  return { value: inForce.value, round: inForce.round, sheet, startAnew: () => apply(chosen) };
}

const styles = StyleSheet.create({ sheet: { padding: 20, gap: 16 } });
