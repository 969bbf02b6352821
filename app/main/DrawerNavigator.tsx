import { createDrawerNavigator, type DrawerNavigationOptions } from '@react-navigation/drawer';
import { useNavigationState } from '@react-navigation/native';
import { createElement } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStore } from '#/core/store/useStore';
import { HEADER_HEIGHT, headerTitleStyle, MenuButton } from '#/ui/page/MenuHeader';
import { colors } from '#/ui/theme/colors';
import { guardedScreen } from '../CrashGuard';
import { componentOf } from '../screens';
import { BottomBarContainer } from './BottomBarContainer';
import { CustomDrawerContent } from './CustomDrawerContent';
import { firstEntry, type MenuEntry, menuEntries } from './menu';

const Drawer = createDrawerNavigator<Record<string, object | undefined>>();

/** The side menu and the pages that it opens. One of them is the home area with its tabs. */
export function DrawerNavigator() {
  const user = useStore(state => state.user);
  const admin = useStore(state => state.admin);
  const entries = menuEntries({ user, admin });
  const { top } = useSafeAreaInsets();
  return (
    <Drawer.Navigator
      initialRouteName={firstEntry(entries).name}
      backBehavior="initialRoute"
      screenOptions={{ drawerType: 'front' }}
      drawerContent={({ state, navigation }) => (
        <CustomDrawerContent entries={entries} current={state.index} navigation={navigation} />
      )}
    >
      {entries.map(({ name, opens, title }) => (
        <Drawer.Screen
          key={name}
          name={name}
          options={title === undefined ? { headerShown: false } : headerOf(title, top)}
        >
          {given => <Page opens={opens} {...given} />}
        </Drawer.Screen>
      ))}
    </Drawer.Navigator>
  );
}

type PageProps = { opens: MenuEntry['opens']; route: { key: string }; navigation: object };

/** Ends when another page is chosen, so that each visit starts anew. The tabs stay as they were left. */
function Page({ opens, ...given }: PageProps) {
  const isOpen = useNavigationState(({ routes, index }) => routes[index]?.key === given.route.key);
  if (opens === 'BottomBarContainer') return <BottomBarContainer />;
  return isOpen && opens !== 'logout' ? guardedScreen({ children: createElement(componentOf(opens), given) }) : null;
}

const headerOf = (title: string, top: number): DrawerNavigationOptions => ({
  title,
  headerStyle: { height: HEADER_HEIGHT + top, backgroundColor: colors.primary },
  headerTintColor: colors.white,
  headerTitleStyle: headerTitleStyle(title),
  headerTitleAllowFontScaling: false,
  headerLeft: () => <MenuButton />,
  headerRightContainerStyle: { paddingRight: 6 },
  headerLeftContainerStyle: { paddingLeft: 6 }, // where the tabs have it
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    DrawerContainer: undefined;
  }
}
