import { useEffect } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { t } from '#/core/i18n/translate';
import { openByName } from '#/core/navigation/navigation';
import { offerSignIn } from '#/core/session/offerSignIn';
import { reportUser } from '#/core/session/reportUser';
import { useBanners, useStore, useUser } from '#/core/store/useStore';
import { SearchBarHomeScreen } from '#/domain/home/SearchBarHomeScreen';
import { useGreeting } from '#/domain/home/useGreeting';
import { IconButton } from '#/ui/controls/IconButton';
import { MenuHeader } from '#/ui/page/MenuHeader';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { ImageSlider } from '#/ui/viewers/ImageSlider';
import { LatestActivity } from './activity/LatestActivity';
import { dashboardMenu, homeGrid, topMenu } from './menus';
import { TileGrid } from './TileGrid';
import { openTile, type TileId } from './tiles';
import { TopMenu } from './TopMenu';

/** Where everyone lands. All but the latest activity is known already, so nothing here waits for the network. */
export function Home() {
  const user = useUser();
  const basic = useStore(state => state.basicUser.basicData);
  const greeting = useGreeting();
  useEffect(() => void (user && reportUser(user)), [user]);

  const viewer = { user, basic };
  const grid = homeGrid(dashboardMenu(viewer));
  const banners = useBanners();
  const open = (id: TileId) => void openTile(id, viewer, 'home');
  const forUser = (name: 'NotificationsScreen' | 'CustomerProfile') => void (user ? openByName(name) : offerSignIn());

  return (
    <View style={styles.page}>
      <MenuHeader>
        <SearchBarHomeScreen />
        <IconButton
          icon="bell-outline"
          label="Notifications"
          color={colors.white}
          onPress={() => forUser('NotificationsScreen')}
        />
      </MenuHeader>
      <View style={styles.band}>
        <Text
          style={[CommonStyles.extraLargeBold, styles.greeting]}
          accessibilityRole="button"
          onPress={() => forUser('CustomerProfile')}
        >
          {greeting} {user?.name}
        </Text>
        <TopMenu ids={topMenu(viewer)} onPress={open} />
      </View>
      <ScrollView contentContainerStyle={styles.body}>
        <View style={styles.grid}>
          {grid.length ? (
            <TileGrid ids={grid} columns={3} onPress={open} />
          ) : (
            <Text style={[CommonStyles.title, styles.nothing]}>{t('noDataAvailable')}</Text>
          )}
        </View>
        <ImageSlider images={banners} />
        <LatestActivity />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.windowBackground },
  band: {
    gap: 10,
    paddingTop: 4,
    paddingBottom: 16,
    borderBottomLeftRadius: 28,
    borderBottomRightRadius: 28,
    backgroundColor: colors.primary,
  },
  greeting: { paddingHorizontal: 20, paddingVertical: 11, color: colors.white },
  body: { gap: 22, paddingTop: 20, paddingBottom: 48 },
  grid: { paddingHorizontal: 16 },
  nothing: { textAlign: 'center', color: colors.textGray },
});
