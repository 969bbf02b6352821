import { createNavigationContainerRef, StackActions } from '@react-navigation/native';
import { log } from './log';
import type { ScreenName, ScreenParams } from './screens';

type Params = object | undefined;
type Given<Name extends ScreenName> = undefined extends ScreenParams[Name] ? [params?: ScreenParams[Name]] : [params: ScreenParams[Name]];

/** The tabs of the main screen. They stand inside it and not on the stack. */
export type TabName = 'Home' | 'My DashBoard' | 'Monitoring' | 'Download' | 'e-Marketplace' | 'Chat';

/** The handle on the navigation for code outside the screens. */
export const navigationRef = createNavigationContainerRef();

const MAIN = 'DrawerContainer';

// The main screen's menu decides at run time where a tab stands; it tells us when asked.
let wayToTab: (tab: TabName) => object = tab => ({ screen: tab });
export function setWayToTab(way: typeof wayToTab) {
  wayToTab = way;
}

// The library's own types want the parameters of all screens at once; ours are checked by the functions below.
function goTo(name: string, params: Params, how: { pop: true; merge?: true }) {
  navigationRef.navigate(...([name, params, how] as never));
}

const stack = () => (navigationRef.isReady() ? navigationRef.getRootState() : undefined);

function known(name: string) {
  const found = stack()?.routeNames.includes(name);
  if (!found) log(`no screen ${name}`);
  return found;
}

/**
 * Returns to the topmost open entry of that name, closes what lies above it and gives it exactly these
 * parameters; without such an entry it opens one. An unknown name changes nothing.
 */
export function openByName<Name extends ScreenName>(name: Name, ...[params]: Given<Name>) {
  if (known(name)) goTo(name, params, { pop: true });
}

/** Shows a tab of the main screen and closes everything above it. */
export function openTab(tab: TabName) {
  if (known(MAIN)) goTo(MAIN, wayToTab(tab), { pop: true });
}

/** Returns to an open entry and changes some of its parameters; the others stay. */
export function returnTo<Name extends ScreenName>(name: Name, changes: Partial<ScreenParams[Name]>) {
  if (known(name)) goTo(name, changes, { pop: true, merge: true });
}

/** Opens a new entry, whatever is open already. */
export function push<Name extends ScreenName>(name: Name, ...[params]: Given<Name>) {
  if (known(name)) navigationRef.dispatch(StackActions.push(name, params as Params));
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

/** Opens a screen by name without parameters, once the navigation is ready. */
export const navigate = (name: ScreenName) => navigateWithParams(name, undefined);

export function navigateWithParams(name: ScreenName, params: Params) {
  if (known(name)) goTo(name, params, { pop: true });
}
