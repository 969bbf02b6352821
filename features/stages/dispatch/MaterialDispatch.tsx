import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { usePagedList } from '#/core/api/usePagedList';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { IconButton } from '#/ui/controls/IconButton';
import { PagedList } from '#/ui/lists/PagedList';
import { Card } from '#/ui/page/Card';
import { DetailRow } from '#/ui/page/DetailRow';
import { FollowUpTopBar } from '#/ui/page/FollowUpTopBar';
import { Screen } from '#/ui/page/Screen';
import { useHeader } from '#/ui/page/useHeader';
import { CommonStyles } from '#/ui/theme/CommonStyles';

const facts = [
  ['milestone', t('category')],
  ['manufacturer', t('manufacturer')],
  ['rating', t('rating')],
  ['quantity', t('quantity')],
  ['total_box', t('totalBox')],
  ['units', t('unit')],
  ['due_date', t('dueDate')],
  ['receipt_date', t('actualDate')],
  ['payment_method', t('paymentCompletedQuestion')],
  ['description', t('description')],
] as const;

const ALWAYS_SHOWN = 4;

type ProcurementRow = { id: Id } & { [Name in (typeof facts)[number][0] | 'srno']?: string | number };

/** The material that is bought for a project, and the way to its challans. */
export function MaterialDispatch({ route }: ScreenProps<'MaterialDispatch'>) {
  const { PROJECT_ID } = route.params;
  const rows = usePagedList<ProcurementRow, { result?: { result?: ProcurementRow[] } }>(
    'procurementlist',
    page => ({ projectid: String(PROJECT_ID), page }),
    { rowsOf: reply => reply.result?.result, refusalMeans: 'empty' },
  );
  // Kept here, so that a row stays open when it is loaded again or scrolled far away.
  const [expanded, setExpanded] = useState<Record<Id, boolean>>({});
  const toggle = (id: Id) => setExpanded(known => ({ ...known, [id]: !known[id] }));
  useHeader({
    right: (
      <FollowUpTopBar filterIcon="download" label="Revisions" onFilterPress={() => push('Revision', { PROJECT_ID })} />
    ),
  });

  return (
    <Screen scroll={false}>
      <PagedList
        list={rows}
        renderItem={row => <MaterialCard row={row} expanded={Boolean(expanded[row.id])} onToggle={toggle} />}
      />
    </Screen>
  );
}

type CardProps = { row: ProcurementRow; expanded: boolean; onToggle: (id: Id) => void };

function MaterialCard({ row, expanded, onToggle }: CardProps) {
  const toggle = () => onToggle(row.id);
  return (
    <Card style={styles.card}>
      <Pressable accessibilityRole="button" aria-expanded={expanded} onPress={toggle} style={styles.head}>
        <Text style={CommonStyles.titleBold}>{`${t('serialNo')} ${asText(row.srno)}`}</Text>
      </Pressable>
      {(expanded ? facts : facts.slice(0, ALWAYS_SHOWN)).map(([name, label]) => (
        <DetailRow key={name} label={label} value={row[name]} />
      ))}
      <IconButton
        icon={expanded ? 'chevron-up' : 'chevron-down'}
        label={expanded ? 'Show less' : 'Show more'}
        onPress={toggle}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingTop: 4, paddingBottom: 0 },
  head: { minHeight: 44, justifyContent: 'center' },
});
