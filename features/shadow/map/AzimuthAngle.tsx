/*
 * Shows the picked angle in a pill over the map, with a button that hands control back to the
 * caller. It keeps no state: the caller decides when it is there and what a press does.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '#/ui/controls/IconButton';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

/** Floats above the tool bar while the azimuth is picked: the angle as it is held, and the tick that takes it. */
export function AzimuthAngle({ angle, onPress }: { angle: string; onPress: () => void }) {
  // The tool bar is 64 high, 52 plus two margins of 6, and grows by the same inset. Starting at 90
  // leaves 26 between the two on any device.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.pill, { bottom: 90 + bottom }]}>
      <View style={styles.disc}>
        <Text style={CommonStyles.smallBold} maxFontSizeMultiplier={1}>{`${angle}°`}</Text>
      </View>
      <Text style={[CommonStyles.regular, styles.label]}>Azimuth Angle</Text>
      <IconButton icon="check" label="Take the azimuth" color={colors.primary} onPress={onPress} style={styles.disc} />
    </View>
  );
}

/**
 * The disc of 50 and the padding of 4 on either side make the pill 58 high, so a radius of 29
 * rounds its ends fully.
 */
const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    padding: 4,
    borderRadius: 29,
    backgroundColor: colors.primary,
    boxShadow: '0px 1px 5px rgba(0, 0, 0, 0.35)',
  },
  disc: {
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  label: { marginLeft: 12, marginRight: 30, color: colors.white },
});
