import { StyleSheet, Text } from 'react-native';
import { Icon } from '#/ui/controls/Icon';
import { Card } from '#/ui/page/Card';
import { CommonStyles } from '#/ui/theme/CommonStyles';

/** A card that is nothing but the way to another screen. */
export function LinkCard({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Card label={title} onPress={onPress} style={styles.card}>
      <Text style={[CommonStyles.titleBold, styles.title]}>{title}</Text>
      <Icon name="chevron-right" />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1 },
});
