import { type BottomTabHeaderProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createElement, useState } from 'react';
import type { TabName } from '#/core/navigation/navigation';
import { offerSignIn } from '#/core/session/offerSignIn';
import { useStore } from '#/core/store/useStore';
import { MenuHeader } from '#/ui/page/MenuHeader';
import { guardedScreen } from '../CrashGuard';
import { componentOf, screens } from '../screens';
import { CurvedTabBar } from './CurvedTabBar';
import { QuickActions } from './QuickActions';
import { decidingRecord, openToGuests, quickActionItems, tabsFor } from './tabs';

const Tabs = createBottomTabNavigator<Record<string, object | undefined>>();

const headerOf = ({ options }: BottomTabHeaderProps) => (
  <MenuHeader title={options.title}>{options.headerRight?.({ canGoBack: false })}</MenuHeader>
);

/** The tabs and the "+" between them. Most of it needs a user: guests are asked to sign in. */
export function BottomTabNavigator() {
  const record = useStore(decidingRecord);
  const isUser = useStore(state => state.user.isLoggedIn);
  const [showsActions, setShowsActions] = useState(false);
  const tabs = tabsFor(record);

  const askGuest = () => void offerSignIn({ title: 'Alert!' });
  // A phone's sheet takes touches a moment after it has been opened, and a second tap may still reach the "+".
  const showActions = () => (isUser ? setShowsActions(true) : askGuest());

  return (
    <>
      <Tabs.Navigator
        screenLayout={guardedScreen}
        initialRouteName="Home"
        backBehavior="initialRoute"
        screenOptions={{ header: headerOf }}
        tabBar={({ state, navigation }) => (
          <CurvedTabBar
            tabs={tabs}
            current={state.index}
            onChoose={(name: TabName) => (isUser || openToGuests(name) ? navigation.navigate(name) : askGuest())}
            onPlus={showActions}
          />
        )}
      >
        {tabs.map(({ name, opens }) => (
          <Tabs.Screen
            key={name}
            name={name}
            options={{ title: screens[opens]?.title ?? name, headerShown: name !== 'Home' }}
          >
            {given => createElement(componentOf(opens), { ...given, fromBottomTabNavigator: true })}
          </Tabs.Screen>
        ))}
      </Tabs.Navigator>
      <QuickActions
        isVisible={showsActions}
        toggleModal={() => setShowsActions(false)}
        actions={quickActionItems(record)}
      />
    </>
  );
}
