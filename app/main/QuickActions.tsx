import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { open } from '#/core/navigation/navigation';
import { Icon } from '#/ui/controls/Icon';
import { CustomBottomSheet } from '#/ui/overlays/CustomBottomSheet';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { QuickAction } from './tabs';

type Props = { isVisible: boolean; toggleModal: () => void; actions: QuickAction[] };

/** The sheet of the "+" button. */
export function QuickActions({ isVisible, toggleModal, actions }: Props) {
  const { width, height } = useWindowDimensions();
  const iconSize = width * 0.07;

  function handleItemPress({ opens }: QuickAction) {
    open(opens);
    toggleModal();
  }

  return (
    <CustomBottomSheet isVisible={isVisible} toggleModal={toggleModal} crossVisible={false}>
      <View style={[styles.grid, { minHeight: height * 0.35 }]}>
        {actions.map(action => (
          <Pressable
            key={action.id}
            accessibilityRole="button"
            accessibilityLabel={action.title}
            onPress={() => handleItemPress(action)}
            style={({ pressed }) => [styles.cell, { width: width / 4 }, pressed && styles.pressed]}
          >
            <View style={styles.circle}>
              <Icon name={action.icon} size={iconSize} color={colors.primary} />
            </View>
            <Text style={[CommonStyles.small, styles.title]}>{action.title}</Text>
          </Pressable>
        ))}
      </View>
    </CustomBottomSheet>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 20, paddingVertical: 20 },
  cell: { alignItems: 'center', gap: 8, paddingHorizontal: 4 },
  pressed: { opacity: 0.6 },
  circle: {
    padding: 13,
    borderRadius: 100,
    borderWidth: 2,
    borderColor: colors.white,
    backgroundColor: colors.light_gray,
  },
  title: { textAlign: 'center' },
});
