import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Loose } from '#/core/values/Loose';
import { Card } from '#/ui/page/Card';
import { CommonStyles } from '#/ui/theme/CommonStyles';

type Props = {
  title?: Loose;
  /** Beside the title: a status and buttons. */
  corner?: ReactNode;
  children?: ReactNode;
};

/** One card inside a section of the history. */
export function Entry({ title, corner, children }: Props) {
  return (
    <Card style={styles.card}>
      {Boolean(title || corner) && (
        <View style={styles.line}>
          <Text style={[CommonStyles.regularBold, styles.wide]}>{title}</Text>
          <View style={styles.corner}>{corner}</View>
        </View>
      )}
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  wide: { flex: 1 },
  // A finger's width takes no room of its own.
  corner: { flexDirection: 'row', alignItems: 'center', marginVertical: -10, marginRight: -6 },
});
