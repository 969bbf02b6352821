import { memo, type ReactElement, type ReactNode } from 'react';
import { ActivityIndicator, FlatList, RefreshControl, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { PagedRows } from '#/core/api/usePagedList';
import { Button } from '#/ui/controls/Button';
import { NoDataComponent, TryAgain, Waiting } from '#/ui/page/states';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

type Props<Row> = {
  list: PagedRows<Row>;
  renderItem: (row: Row, index: number) => ReactNode;
  /** What tells a row from the others; its `id` when not given. */
  keyOf?: (row: Row) => string | number;
  emptyText?: string;
  header?: ReactElement;
  /** Stands below the rows while no further page is on its way. */
  footer?: ReactElement;
};

const idOf = (row: unknown) => (row as { id: string | number }).id;

/** A list that asks for its next page shortly before its end, and starts again when it is pulled down. */
export function PagedList<Row>({ list, renderItem, keyOf = idOf, emptyText, header, footer }: Props<Row>) {
  const { bottom } = useSafeAreaInsets();
  if (list.loading)
    return (
      <Framed header={header}>
        <Waiting />
      </Framed>
    );
  if (!list.rows.length && list.problem)
    return (
      <Framed header={header}>
        <TryAgain problem={list.problem} onPress={list.reload} />
      </Framed>
    );
  return (
    <FlatList
      data={list.rows}
      keyExtractor={(row, index) => String(keyOf(row) ?? index)}
      renderItem={({ item, index }) => (
        <OneRow row={item} index={index} render={renderItem as (row: unknown, index: number) => ReactNode} />
      )}
      ListHeaderComponent={header}
      ListEmptyComponent={<NoDataComponent text={emptyText} />}
      ListFooterComponent={<Footer list={list}>{footer}</Footer>}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
      keyboardShouldPersistTaps="handled"
      onEndReached={list.problem ? undefined : list.more}
      onEndReachedThreshold={0.5}
      refreshControl={
        <RefreshControl
          refreshing={list.refreshing}
          onRefresh={list.refresh}
          colors={[colors.primary]}
          tintColor={colors.primary}
        />
      }
      initialNumToRender={8}
      maxToRenderPerBatch={8}
      windowSize={9}
    />
  );
}

// A row redraws when its record changes, not when the list grows.
const OneRow = memo(function OneRow({
  row,
  index,
  render,
}: {
  row: unknown;
  index: number;
  render: (row: unknown, index: number) => ReactNode;
}) {
  return render(row, index);
});

function Framed({ header, children }: { header?: ReactElement; children: ReactNode }) {
  return (
    <View style={styles.framed}>
      {header}
      {children}
    </View>
  );
}

function Footer({
  list,
  children,
}: {
  list: Pick<PagedRows<unknown>, 'rows' | 'loadingMore' | 'problem' | 'more'>;
  children: ReactNode;
}) {
  if (list.loadingMore) return <ActivityIndicator style={styles.footer} color={colors.primary} />;
  if (!list.problem || !list.rows.length) return children;
  return (
    <View style={styles.footer}>
      <Text style={[CommonStyles.regular, styles.problem]}>{list.problem}</Text>
      <Button title="Try again" look="quiet" onPress={list.more} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: 16, gap: 12 },
  framed: { flex: 1, padding: 16 },
  footer: { alignItems: 'center', gap: 10, padding: 16 },
  problem: { color: colors.textGray },
});
