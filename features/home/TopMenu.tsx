import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Icon } from '#/ui/controls/Icon';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { type TileId, tiles } from './tiles';

/** The shortcuts under the greeting, side by side. */
export function TopMenu({ ids, onPress }: { ids: TileId[]; onPress: (id: TileId) => void }) {
  const { width } = useWindowDimensions();
  const cell = ids.length === 1 ? width - 40 : (width * 0.8) / ids.length;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {ids.map(id => (
        <Pressable
          key={id}
          accessibilityRole="button"
          accessibilityLabel={tiles[id].title}
          onPress={() => onPress(id)}
          style={({ pressed }) => [styles.cell, { width: cell }, pressed && styles.pressed]}
        >
          <View style={styles.circle}>
            <Icon name={tiles[id].icon} color={colors.primary} />
          </View>
          <Text style={[CommonStyles.medium, styles.title]}>{tiles[id].title}</Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 1, justifyContent: 'space-evenly' },
  cell: { alignItems: 'center', gap: 6, paddingVertical: 4 },
  circle: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  pressed: { opacity: 0.6 },
  title: { textAlign: 'center', color: colors.white },
});
