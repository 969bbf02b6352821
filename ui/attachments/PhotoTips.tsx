import { Pressable, StyleSheet, Text } from 'react-native';
import { Button } from '#/ui/controls/Button';
import { Layer } from '#/ui/overlays/Layer';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

const tips = [
  'From top of terrace in all directions',
  'Major objects on the terrace',
  'Inerter/ACJB Locations',
  'PV System Interconnection Point',
  'Building by standing on the ground (front entrance)',
  'Existing Meter',
  'Earthing Pit Location',
  'Existing Connection point of Grid and Diesel Genset System',
];

/** What to photograph on a site. A tap anywhere closes it. */
export function PhotoTips({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  return (
    <Layer visible={visible} onClose={onClose} place="centre">
      <Pressable accessible={false} tabIndex={-1} onPress={onClose} style={styles.card}>
        <Text style={CommonStyles.titleBold} accessibilityRole="header">
          Take Photographs of Potential Locations like:
        </Text>
        {tips.map((tip, index) => (
          <Text key={tip} style={CommonStyles.regular}>
            {index + 1}. {tip}
          </Text>
        ))}
        <Button title="OK" onPress={onClose} style={styles.button} />
      </Pressable>
    </Layer>
  );
}

const styles = StyleSheet.create({
  card: { width: '100%', maxWidth: 480, padding: 20, gap: 10, borderRadius: 12, backgroundColor: colors.white },
  button: { alignSelf: 'center', minWidth: 140, marginTop: 8 },
});
