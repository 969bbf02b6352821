import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { CustomImageComponent } from '#/ui/viewers/CustomImageComponent';
import { Icon, type IconName } from './Icon';

/** What a tile shows: one of the app's icons, or a picture from an address. */
type TileFace = { title: string } & ({ icon: IconName; image?: undefined } | { image: string; icon?: undefined });

/** A round tile with its title below. All of it takes taps. */
export function MenuTouchableIcon({ item, onPress }: { item: TileFace; onPress?: () => void }) {
  const size = Math.min(useWindowDimensions().width, 480) * 0.132;
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={item.title}
      onPress={onPress}
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    >
      <View style={styles.ring}>
        <View style={[styles.circle, circle]}>
          {item.image === undefined ? (
            <Icon name={item.icon} size={size * 0.54} color={colors.primary} />
          ) : (
            <CustomImageComponent source={item.image} style={{ width: size * 0.64, height: size * 0.64 }} />
          )}
        </View>
      </View>
      <Text style={[CommonStyles.medium, styles.title]}>{item.title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', gap: 6 },
  ring: { padding: 4, borderRadius: 100, backgroundColor: colors.white, boxShadow: '0px 1px 5px rgba(0, 0, 0, 0.2)' },
  circle: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.editTextDisableBackgroundColor },
  pressed: { opacity: 0.6 },
  title: { textAlign: 'center' },
});
