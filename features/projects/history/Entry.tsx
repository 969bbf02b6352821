import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '#/ui/controls/Icon';
import { Card } from '#/ui/page/Card';
import { DetailRow } from '#/ui/page/DetailRow';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { Shown } from './record';

type Props = {
  title?: Shown;
  /** Beside the title: a status and buttons. */
  corner?: ReactNode;
  onPress?: () => void;
  children?: ReactNode;
};

/** One card inside a section of the history. */
export function Entry({ title, corner, onPress, children }: Props) {
  return (
    <Card onPress={onPress} holdsButtons style={styles.card}>
      {Boolean(title || corner) && (
        <View style={styles.line}>
          <Text
            accessibilityRole={onPress && 'button'}
            onPress={onPress}
            style={[CommonStyles.regularBold, styles.wide]}
          >
            {title}
          </Text>
          <View style={styles.corner}>{corner}</View>
        </View>
      )}
      {children}
    </Card>
  );
}

/** A line of an entry, with an icon before it and something small at its end. */
export const Line = ({ icon, text, lines, end }: { icon?: IconName; text: Shown; lines?: number; end?: ReactNode }) => (
  <View style={styles.line}>
    {icon && <Icon name={icon} size={18} />}
    <Text style={[CommonStyles.regular, styles.wide]} numberOfLines={lines}>
      {text}
    </Text>
    {end && <View style={styles.corner}>{end}</View>}
  </View>
);

/** Labels with their values. A missing value leaves its column empty. */
export const Facts = ({ rows }: { rows: [label: string, value: Shown][] }) => (
  <View>
    {rows.map(([label, value]) => (
      <DetailRow key={label} label={label} value={value} empty="" />
    ))}
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  wide: { flex: 1 },
  // A finger's width takes no room of its own.
  corner: { flexDirection: 'row', alignItems: 'center', marginVertical: -10, marginRight: -6 },
});
