import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { colors } from '#/ui/theme/colors';

const HEIGHT = 55;

/** A pin over a map, its tip on the map's middle: the middle of what lies below `topInset`. */
export function CentrePin({ topInset = 0 }: { topInset?: number }) {
  return (
    <View pointerEvents="none" style={[styles.map, { top: topInset }]}>
      <Svg width={40} height={HEIGHT} viewBox="0 0 40 55" style={styles.pin}>
        <Path
          d="M20 54C20 54 2 33 2 20a18 18 0 0 1 36 0C38 33 20 54 20 54Z"
          fill={colors.errorText}
          stroke={colors.white}
          strokeWidth={2}
          strokeLinejoin="round"
        />
        <Circle cx={20} cy={20} r={7} fill={colors.white} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  map: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  pin: { marginBottom: HEIGHT },
});
