import { StyleSheet, View } from 'react-native';
import { asNumber } from '#/core/values/conversions';
import { Icon } from '#/ui/controls/Icon';
import { colors } from '#/ui/theme/colors';

const MOST = 10; // whatever the server sends, the row fits its card

/** As many stars as the rating, rounded. */
export function StarRating({ rating }: { rating: unknown }) {
  const stars = Math.min(Math.round(asNumber(rating)), MOST);
  if (stars < 1) return null;
  return (
    <View accessible accessibilityRole="image" accessibilityLabel={`Rated ${stars}`} style={styles.row}>
      {Array.from({ length: stars }, (_, index) => (
        <Icon key={index} name="star" size={16} color={colors.primary} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 2 } });
