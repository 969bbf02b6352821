/*
 * Draws a row of tools along the bottom of the map and reports the name of the one pressed. The
 * list of items is the single source for the buttons, their order and the type of the names. The
 * bar holds no selection itself: the caller passes it in and decides what a press means, even for
 * the tool already selected.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FittedText } from '#/platform/FittedText';
import { Icon, type IconName } from '#/ui/controls/Icon';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

/**
 * The const assertion keeps each name as a literal, from which ToolBarItem is derived, while
 * satisfies still checks the icons. The earlier screen opens a sheet by any name other than
 * "draw", so a new name must also be one of the sheets.
 */
const items = [
  { name: 'draw', label: 'Draw', icon: 'vector-polygon' },
  { name: 'azimuth', label: 'AZ.', icon: 'compass-outline' },
  { name: 'panelTiltAngle', label: 'Tilt', icon: 'angle-acute' },
  { name: 'gridDesign', label: 'Grid', icon: 'grid' },
  { name: 'pitch', label: 'Pitch', icon: 'arrow-expand-vertical' },
  { name: 'shadow', label: 'Shadow', icon: 'tree-outline' },
  { name: 'workArea', label: 'Design', icon: 'solar-panel' },
] as const satisfies { name: string; label: string; icon: IconName }[];

/** Drawing, or the name of the sheet that the item opens. */
export type ToolBarItem = (typeof items)[number]['name'];

/** The steps of a design, over the bottom edge of the map. */
export function ToolBar({ selected, onPress }: { selected: ToolBarItem; onPress: (item: ToolBarItem) => void }) {
  const { bottom } = useSafeAreaInsets();
  // The inset is added as padding, so the dark band reaches the screen's edge while the buttons
  // stay above the system area.
  return (
    <View style={[styles.band, { paddingBottom: bottom }]}>
      {items.map(({ name, label, icon }) => {
        const color = name === selected ? colors.primary : colors.lightGrey;
        return (
          <Pressable
            key={name}
            accessibilityRole="button"
            accessibilityLabel={label}
            aria-selected={name === selected}
            onPress={() => onPress(name)}
            style={[styles.item, name === selected && styles.selected]}
          >
            <Icon name={icon} color={color} />
            <FittedText style={[CommonStyles.smallBold, { color }]} maxFontSizeMultiplier={1.2}>
              {label}
            </FittedText>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * The items share the width equally. Their height of 52 and margins of 6 make the band 64 high
 * before the inset, which the azimuth pill's offset has to clear.
 */
const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    paddingHorizontal: 6,
    backgroundColor: 'rgba(0, 0, 0, 0.82)',
  },
  item: {
    flex: 1,
    height: 52,
    marginVertical: 6,
    gap: 2,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  selected: { backgroundColor: colors.white }, // the theme's colour may be too dark for the band
});
