/*
 * Draws a pill with a logo and a hint in which nothing can be typed. The user from the store
 * decides both the tap and the logo: with a user it opens `HomeSearchScreen`, without one it
 * passes `signInFirst` to `offerSignIn`.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import { AppLogo } from '#/core/config/edition';
import { openByName } from '#/core/navigation/navigation';
import { offerSignIn } from '#/core/session/offerSignIn';
import { useUser } from '#/core/store/useStore';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { CustomImageComponent } from '#/ui/viewers/CustomImageComponent';

const signInFirst = {
  title: 'Alert!',
  text: 'To access this feature, you need to log in.\nDo you want to log in now?',
};

/** Looks like a search box and opens the search. */
export function SearchBarHomeScreen() {
  const user = useUser();
  // The logo falls back with `||`, not `??`, so an empty company logo gives way to `AppLogo.logo`
  // just as a missing one does.
  return (
    <Pressable
      accessibilityRole="search"
      accessibilityLabel="Search Project"
      onPress={() => (user ? openByName('HomeSearchScreen') : offerSignIn(signInFirst))}
      style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
    >
      <CustomImageComponent source={user?.installer_company_logo || AppLogo.logo} style={styles.logo} />
      <Text style={[CommonStyles.regular, styles.hint]} numberOfLines={1}>
        Search Project
      </Text>
    </Pressable>
  );
}

/**
 * The radius of 22 is half the pill's minimum height of 44, which rounds its ends; 17 makes a
 * circle of the 34-wide logo.
 */
const styles = StyleSheet.create({
  pill: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 44,
    paddingHorizontal: 5,
    borderRadius: 22,
    backgroundColor: colors.white,
  },
  pressed: { backgroundColor: colors.light_gray },
  logo: { width: 34, height: 34, borderRadius: 17, backgroundColor: colors.white },
  hint: { flex: 1, color: colors.textGray },
});
