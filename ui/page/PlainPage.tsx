import { DrawerActions, useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/ui/controls/Button';
import { Icon, type IconName } from '#/ui/controls/Icon';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

type Props = { icon: IconName; title: string; text: string; children?: ReactNode };

/** Stands in place of a screen that can't be shown, and says why. */
export const PlainPage = ({ icon, title, text, children }: Props) => (
  <View style={styles.page}>
    <Icon name={icon} size={72} color={colors.upDownImgColor} />
    <Text style={[CommonStyles.extraLargeBold, styles.text]}>{title}</Text>
    <Text style={[CommonStyles.title, styles.text]}>{text}</Text>
    {children}
  </View>
);

/** Leads away from such a page, which may have no header: back, or else to the side menu. */
export function WayOut({ look }: { look?: 'quiet' }) {
  const navigation = useNavigation();
  if (navigation.canGoBack()) return <Button title="Go back" look={look} onPress={() => navigation.goBack()} />;
  if (!('openDrawer' in navigation)) return null;
  const openMenu = DrawerActions.openDrawer();
  return <Button title="Open menu" look={look} onPress={() => navigation.dispatch(openMenu)} />;
}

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
