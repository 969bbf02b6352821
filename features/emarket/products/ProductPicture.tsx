import { StyleSheet, View } from 'react-native';
import { Icon } from '#/ui/controls/Icon';
import { colors } from '#/ui/theme/colors';
import { CustomImageComponent } from '#/ui/viewers/CustomImageComponent';

/** A product's picture, whole, in a square as wide as its place. */
export function ProductPicture({ url }: { url?: string | null }) {
  if (url) return <CustomImageComponent source={url} style={styles.square} />;
  return (
    <View style={[styles.square, styles.missing]}>
      <Icon name="image-outline" size={36} color={colors.upDownImgColor} />
    </View>
  );
}

const styles = StyleSheet.create({
  square: { width: '100%', aspectRatio: 1, borderRadius: 8 },
  missing: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.light_gray },
});
