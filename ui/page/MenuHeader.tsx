import { DrawerActions, useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '#/ui/controls/IconButton';
import { colors } from '#/ui/theme/colors';
import { CommonStyles, fonts } from '#/ui/theme/CommonStyles';
import { fontSize } from '#/ui/theme/fontSize';

type Props = {
  title?: string;
  /** What stands at the right of the title, or in its place. */
  children?: ReactNode;
};

/** How high every header is, as on Android, below the status bar. */
export const HEADER_HEIGHT = 56;

const LONG_TITLE = 28; // letters that fit between two buttons on a narrow phone

/** The letters of every header's title. It has one line of a fixed height, so they aren't enlarged with other text. */
export const headerTitleStyle = (title: string) => ({
  fontFamily: fonts.bold,
  fontSize: title.length > LONG_TITLE ? fontSize.titleSize : fontSize.extraLargeSize,
});

/** The top of a screen that stands in a tab: the button of the side menu, and what the screen adds. */
export function MenuHeader({ title, children }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      <MenuButton />
      {title !== undefined && (
        <Text
          style={[CommonStyles.extraLargeBold, styles.title]}
          numberOfLines={1}
          allowFontScaling={false}
          accessibilityRole="header"
        >
          {title}
        </Text>
      )}
      {children ?? <View style={styles.balance} />}
    </View>
  );
}

export function MenuButton() {
  const navigation = useNavigation();
  return (
    <IconButton
      icon="menu"
      label="Open menu"
      color={colors.white}
      onPress={() => navigation.dispatch(DrawerActions.openDrawer())}
    />
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: HEADER_HEIGHT,
    paddingHorizontal: 6,
    backgroundColor: colors.primary,
  },
  title: { flex: 1, textAlign: 'center', color: colors.white },
  balance: { width: 44 }, // keeps the title in the middle
});
