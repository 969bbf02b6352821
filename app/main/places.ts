import type { Main } from '#/core/navigation/navigation';
import { store } from '#/core/store/store';
import { askToLeaveMenuPage } from '#/ui/unsaved/LeaveGuard';
import { firstEntry, menuEntries } from './menu';
import { decidingRecord, tabsFor } from './tabs';

/** Where things stand in the main screen for whoever uses the app now. */
export const places: Main = {
  wayToTab(name) {
    const entries = menuEntries(store.getState());
    const bar = entries.find(({ opens }) => opens === 'BottomBarContainer');
    if (!bar) return { screen: firstEntry(entries).name }; // a partner's menu can do without tabs
    const tab = tabsFor(decidingRecord(store.getState())).find(other => other.name === name);
    return { screen: bar.name, params: tab && { screen: tab.name } };
  },

  wayTo(screen) {
    const tab = tabsFor(decidingRecord(store.getState())).find(({ opens }) => opens === screen);
    if (tab) return places.wayToTab(tab.name);
    const entry = menuEntries(store.getState()).find(({ opens }) => opens === screen);
    return entry && { screen: entry.name };
  },

  placeOf(screen, inside) {
    const route = inside.routes[inside.index]!;
    const entry = menuEntries(store.getState()).find(({ name }) => name === route.name);
    if (entry?.opens === screen) return route;
    const inFront = route.state?.routes[route.state.index ?? 0];
    const tab = inFront && tabsFor(decidingRecord(store.getState())).find(({ name }) => name === inFront.name);
    return tab?.opens === screen ? inFront : undefined;
  },

  askToTake: (way, { routes, index }) =>
    way && 'screen' in way && way.screen !== routes[index]?.name ? askToLeaveMenuPage() : undefined,
};
