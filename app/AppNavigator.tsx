import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { Platform } from 'react-native';
import { describeMain, navigationRef } from '#/core/navigation/navigation';
import type { ScreenRow } from '#/core/navigation/screens';
import { onBackPress } from '#/platform/backButton';
import { HEADER_HEIGHT, headerTitleStyle } from '#/ui/page/MenuHeader';
import { colors } from '#/ui/theme/colors';
import { guardedScreen } from './CrashGuard';
import { DrawerNavigator } from './main/DrawerNavigator';
import { places } from './main/places';
import { screens } from './screens';
import { SecondTap } from './SecondTap';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

const { Splash, ...others } = screens;
const DrawerContainer: ScreenRow = { title: 'Home', header: 'none', component: () => DrawerNavigator };
const rows = Object.entries({ Splash: Splash!, DrawerContainer, ...others });
describeMain(places);

/** The root stack: every screen that opens by name. */
export function AppNavigator() {
  useBrowserBack();
  return (
    <>
      <StatusBar style="light" />
      <Stack.Navigator
        screenLayout={guardedScreen}
        layout={({ state, children }) => (
          <>
            {children}
            <SecondTap screen={state.routes[state.index]?.key} />
          </>
        )}
      >
        {rows.map(([name, row]) => (
          <Stack.Screen key={name} name={name} getComponent={row.component} options={headerOf(name, row)} />
        ))}
      </Stack.Navigator>
    </>
  );
}

const inBrowser = { height: HEADER_HEIGHT }; // a phone's stack knows its own height

function headerOf(name: string, { title = name, header, backLabel }: ScreenRow): NativeStackNavigationOptions {
  if (header === 'none') return { title, headerShown: false };
  if (header === 'sheet') {
    return {
      headerShown: false,
      presentation: 'transparentModal',
      animation: 'fade',
      contentStyle: { backgroundColor: 'rgba(0,0,0,0.5)' },
    };
  }
  return {
    title,
    headerTitleStyle,
    headerBackButtonDisplayMode: backLabel && Platform.OS === 'ios' ? 'default' : 'minimal',
    headerStyle: { ...inBrowser, backgroundColor: header === 'bar' ? colors.primary : undefined },
    ...(header === 'bar' && { headerTintColor: colors.white }),
  };
}

// The platform's stack answers Back on a phone by itself; in a browser this handler, the first of all, does.
function useBrowserBack() {
  useEffect(
    () =>
      onBackPress(() => {
        if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
        navigationRef.goBack();
        return true;
      }),
    [],
  );
}
