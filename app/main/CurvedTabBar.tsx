import { Platform, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import type { TabName } from '#/core/navigation/navigation';
import { FittedText } from '#/platform/FittedText';
import { Icon } from '#/ui/controls/Icon';
import { colors } from '#/ui/theme/colors';
import { fonts } from '#/ui/theme/CommonStyles';
import type { Tab } from './tabs';

const HEIGHT = Platform.OS === 'ios' ? 80 : 70;
const CIRCLE = 60;
const LIFT = 20;
const SHADOW = 4; // how far it stands above the bar

type Props = { tabs: Tab[]; current: number; onChoose: (name: TabName) => void; onPlus: () => void };

/** The bar of the tabs, with a notch in the middle for the raised "+". */
export function CurvedTabBar({ tabs, current, onChoose, onPlus }: Props) {
  const { width } = useWindowDimensions();
  const item = (tab: Tab) => (
    <TabItem key={tab.name} tab={tab} isCurrent={tab === tabs[current]} onPress={() => onChoose(tab.name)} />
  );
  return (
    <View style={styles.bar} accessibilityRole="tablist">
      <Svg
        width={width}
        height={HEIGHT + SHADOW}
        viewBox={`0 ${-SHADOW} ${width} ${HEIGHT + SHADOW}`}
        style={styles.shape}
        pointerEvents="none"
      >
        <Path d={edge(width / 2, width)} stroke="#DDDDDD" strokeWidth={5} strokeOpacity={0.5} fill="none" />
        <Path d={`${edge(width / 2, width)} V${HEIGHT} H0 Z`} stroke="#DDDDDD" strokeWidth={1} fill={colors.white} />
      </Svg>
      {tabs.slice(0, 2).map(item)}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Quick actions"
        onPress={onPlus}
        style={({ pressed }) => [styles.circle, pressed && styles.pressed]}
      >
        <Icon name="plus" size={30} color={colors.white} />
      </Pressable>
      {tabs.slice(2).map(item)}
    </View>
  );
}

/** The upper edge from left to right, dipping around the circle. */
const edge = (middle: number, width: number) =>
  `M0 0 H${middle - 56} C${middle - 34} 0 ${middle - 38} 52 ${middle} 52 C${middle + 38} 52 ${middle + 34} 0 ${middle + 56} 0 H${width}`;

function TabItem({ tab, isCurrent, onPress }: { tab: Tab; isCurrent: boolean; onPress: () => void }) {
  const color = isCurrent ? colors.primary : colors.textGray;
  return (
    <Pressable
      accessibilityRole="tab"
      accessibilityLabel={tab.name}
      aria-selected={isCurrent}
      onPress={onPress}
      style={styles.item}
    >
      <Icon name={tab.icon} size={30} color={color} />
      <FittedText style={[styles.label, { color }]} allowFontScaling={false}>
        {tab.name}
      </FittedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: HEIGHT, backgroundColor: colors.windowBackground },
  shape: { position: 'absolute', left: 0, bottom: 0 },
  item: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 2 },
  label: { fontFamily: fonts.regular, fontSize: 11, textAlign: 'center' },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    marginTop: (HEIGHT - CIRCLE) / 2 - LIFT,
    borderRadius: CIRCLE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary,
  },
  pressed: { opacity: 0.8 },
});
