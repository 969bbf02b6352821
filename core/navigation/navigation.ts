import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  StackActions,
} from '@react-navigation/native';
import { log } from '#/core/log';
import type { ScreenName, ScreenParams } from './screens';

type Params = object | undefined;
type Given<Name extends ScreenName> = undefined extends ScreenParams[Name]
  ? [params?: ScreenParams[Name]]
  : [params: ScreenParams[Name]];

/** The tabs of the main screen. They stand inside it and not on the stack. */
export type TabName = 'Home' | 'My DashBoard' | 'Monitoring' | 'Download' | 'e-Marketplace' | 'Chat';

/** The handle on the navigation for code outside the screens. */
export const navigationRef = createNavigationContainerRef();

const MAIN = 'DrawerContainer';

/** What stands in the side menu and the tabs is decided while the app runs; the main screen tells it here. */
export type Main = {
  /** The parameters that lead to a tab. */
  wayToTab: (tab: TabName) => object | undefined;
  /** The key of the menu entry or tab in front, when it shows that screen. */
  placeOf: (screen: ScreenName, inside: NavigationState) => string | undefined;
};
let main: Main | undefined;
export function describeMain(its: Main) {
  main = its;
}

const stack = () => (navigationRef.isReady() ? navigationRef.getRootState() : undefined);

function known(name: string) {
  const found = stack()?.routeNames.includes(name);
  if (!found) log(`no screen ${name}`);
  return found;
}

// The stack itself is meant: an entry of the side menu may bear the name of a screen.
function goTo(name: string, params: Params, merge = false) {
  navigationRef.dispatch({ ...CommonActions.navigate(name, params, { merge, pop: true }), target: stack()?.key });
}

// A list that was opened from the side menu or a tab lies inside the main screen, below the screens that return to it.
function returnInsideMain(name: ScreenName, params: object, merge = false) {
  const routes = stack()?.routes ?? [];
  const below = routes.slice(0, -1).findLast(route => route.name === MAIN)?.state as NavigationState | undefined;
  const source = below && !routes.some(route => route.name === name) && main?.placeOf(name, below);
  if (!source) return false;
  goTo(MAIN, undefined);
  navigationRef.dispatch({
    ...(merge ? CommonActions.setParams(params) : CommonActions.replaceParams(params)),
    source,
  });
  return true;
}

/**
 * Returns to the topmost open entry of that name, closes what lies above it and gives it exactly these
 * parameters; without such an entry it opens one. An unknown name changes nothing.
 */
export function openByName<Name extends ScreenName>(name: Name, ...[params]: Given<Name>) {
  if (known(name) && !returnInsideMain(name, params ?? {})) goTo(name, params);
}

/** The same without parameters. */
export const navigate = (name: ScreenName) => navigateWithParams(name, undefined);

/** The same for a name and parameters that come from a table. */
export const navigateWithParams = openByName as <Name extends ScreenName>(
  name: Name,
  params: ScreenParams[Name] | undefined,
) => void;

/** Shows a tab of the main screen and closes everything above it. */
export function openTab(tab: TabName) {
  if (known(MAIN)) goTo(MAIN, main?.wayToTab(tab));
}

/** Returns to an open entry and changes some of its parameters; the others stay. */
export function returnTo<Name extends ScreenName>(name: Name, changes: Partial<ScreenParams[Name]>) {
  if (known(name) && !returnInsideMain(name, changes, true)) goTo(name, changes, true);
}

let lastPush = 0;

/** Opens a new entry, whatever is open already. The second of two quick taps opens nothing more. */
export function push<Name extends ScreenName>(name: Name, ...[params]: Given<Name>) {
  const onTop = stack()?.routes.at(-1);
  const isOpen = onTop?.name === name && JSON.stringify(onTop.params) === JSON.stringify(params);
  if (!known(name) || (isOpen && Date.now() - lastPush < 1000)) return;
  lastPush = Date.now();
  navigationRef.dispatch(StackActions.push(name, params as Params));
}

/** Starts the stack anew with this screen alone. */
export function startOver<Name extends ScreenName>(name: Name, ...[params]: Given<Name>) {
  if (known(name)) navigationRef.resetRoot({ index: 0, routes: [{ name, params: params as Params }] });
}

let stopWaiting = () => {};

/** Runs once the main screen is on the stack, at once when it is. The newest of several waits alone. */
export function onceMainIsOpen(work: () => void) {
  stopWaiting();
  const isOpen = () => stack()?.routes.some(route => route.name === MAIN);
  if (isOpen()) return work();
  stopWaiting = navigationRef.addListener('state', () => {
    if (!isOpen()) return;
    stopWaiting();
    work();
  });
}
