import { StyleSheet, Text, View } from 'react-native';
import { push } from '#/core/navigation/navigation';
import { useStore } from '#/core/store/useStore';
import { HeaderButton } from '#/ui/page/HeaderButton';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

/** Opens the cart from a header. The badge counts what was added since the app started, not what the cart holds. */
export function CartButton({ badge = true }: { badge?: boolean }) {
  const count = useStore(state => state.counter.value);
  return (
    <View>
      <HeaderButton icon="cart-outline" label="Cart" onPress={() => push('CartScreen')} />
      {badge && count > 0 && (
        <View style={styles.badge} pointerEvents="none">
          <Text style={[CommonStyles.smallBold, styles.count]} accessibilityLabel={`${count} added to the cart`}>
            {count}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 2,
    right: 3,
    minWidth: 19,
    minHeight: 19,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: colors.colorRed,
  },
  count: { color: colors.white },
});
