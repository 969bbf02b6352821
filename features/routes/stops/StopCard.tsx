import { StyleSheet, Text, View } from 'react-native';
import { asText } from '#/core/values/conversions';
import { Button } from '#/ui/controls/Button';
import { CallButton } from '#/ui/controls/CallButton';
import { EditButton } from '#/ui/controls/rowButtons';
import { Card } from '#/ui/page/Card';
import { DetailRow } from '#/ui/page/DetailRow';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { RouteStop } from '../routeDetail';
import { StatusChip } from '../StatusChip';
import { actionOf, type StopAction } from './stopStates';

type Props = {
  stop: RouteStop;
  /** The stop may have moved on since it was loaded, so its action waits. */
  stale: boolean;
  actions: Record<StopAction, (stop: RouteStop) => unknown>;
};

const fills = { Start: colors.colorGreen, Resume: colors.primary, Finish: colors.errorText };

/** A stop of a route, with the one action that its state offers. */
export function StopCard({ stop, stale, actions }: Props) {
  const action = actionOf(stop);
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Text style={[CommonStyles.titleBold, styles.name]}>{stop.name}</Text>
        <StatusChip status={stop.status} />
      </View>
      <DetailRow label="Address" value={stop.address} />
      <DetailRow label="Route type" value={stop.route_type} />
      <DetailRow label="Schedule Time" value={stop.scheduletime} />
      <DetailRow label="Start Date" value={stop.start_time} />
      <DetailRow label="End Date" value={stop.end_time} />
      <DetailRow label="Comments" value={stop.comments} />
      <View style={styles.actions}>
        {action === 'Edit' && (
          <EditButton
            label={`Edit ${asText(stop.name)}`}
            color={stale ? colors.grey : colors.textGray}
            onPress={() => stale || actions.Edit(stop)}
          />
        )}
        {action && action !== 'Edit' && (
          <Button
            title={action}
            disabled={stale}
            onPress={() => actions[action](stop)}
            style={[styles.button, !stale && { backgroundColor: fills[action] }]}
          />
        )}
        <CallButton phoneNumber={asText(stop.mobile)} />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingBottom: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 6 },
  name: { flex: 1 },
  actions: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 8, marginRight: -6 },
  button: { minWidth: 112, minHeight: 44 },
});
