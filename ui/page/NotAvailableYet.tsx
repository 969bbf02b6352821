import { DrawerActions, useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/ui/controls/Button';
import { Icon } from '#/ui/controls/Icon';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

/** Stands for a screen that is still to come. */
function NotAvailableYet() {
  const navigation = useNavigation();
  const { name } = useRoute();
  return (
    <View style={styles.page} testID={`not-available-${name}`}>
      <Icon name="solar-power-variant-outline" size={72} color={colors.upDownImgColor} />
      <Text style={[CommonStyles.extraLargeBold, styles.text]}>Not available yet</Text>
      <Text style={[CommonStyles.title, styles.text]}>This part of the app is still being built.</Text>
      {navigation.canGoBack() ? (
        <Button title="Go back" onPress={navigation.goBack} />
      ) : (
        'openDrawer' in navigation && (
          <Button title="Open menu" onPress={() => navigation.dispatch(DrawerActions.openDrawer())} />
        )
      )}
    </View>
  );
}

/** The `component` of a row whose screen is still to come. */
export const notAvailableYet = () => NotAvailableYet;

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 24,
    backgroundColor: colors.windowBackground,
  },
  text: { textAlign: 'center', color: colors.textGray },
});
