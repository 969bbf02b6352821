import { StyleSheet, Text, View } from 'react-native';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import type { Loose } from '#/core/values/Loose';
import { RowMenu } from '#/ui/controls/RowMenu';
import { Card } from '#/ui/page/Card';
import { DetailRow } from '#/ui/page/DetailRow';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { StatusChip } from '../StatusChip';

/** A route as the list holds it. */
export type RoutePlan = {
  id: Id;
  route_name: string | null;
  status: string | null;
  distance: Loose;
  created: Loose;
  completed: Loose;
  completed_points: Loose;
  total_points: Loose;
  assignname: Loose;
  coworker_id: Id | null;
};

type Props = { plan: RoutePlan; onOpen: (plan: RoutePlan) => void; onDelete: (plan: RoutePlan) => void };

/** A route in the list. A tap opens its stops. */
export function RouteCard({ plan, onOpen, onDelete }: Props) {
  const open = () => onOpen(plan);
  return (
    <Card onPress={open} holdsButtons style={styles.card}>
      <View style={styles.head}>
        <Text accessibilityRole="button" onPress={open} style={[CommonStyles.titleBold, styles.title]}>
          {plan.route_name}
        </Text>
        <StatusChip status={plan.status} />
        <RowMenu
          of={asText(plan.route_name)}
          items={[{ text: 'Delete', danger: true, onPress: () => onDelete(plan) }]}
        />
      </View>
      <DetailRow label="Distance" value={plan.distance} />
      <DetailRow label="Created" value={plan.created} />
      <DetailRow label="Completed" value={plan.completed} />
      <DetailRow label="Completed point" value={`${asText(plan.completed_points)}/${asText(plan.total_points)}`} />
      <DetailRow label="Assign To" value={plan.assignname} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingTop: 4 },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 44, marginRight: -8 },
  title: { flex: 1, paddingVertical: 8, paddingRight: 8 },
});
