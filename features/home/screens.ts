/*
 * Registers the screens of the home area under their route names, with titles and headers, and
 * declares the parameters they take. The names in `defineScreens` and in `ScreenParams` belong
 * together, so a screen that is added or renamed in one has to follow in the other.
 */
import { defineMenuScreens, defineScreens } from '#/core/navigation/screens';
import type { Id } from '#/core/values/Id';
import { LastActivityList } from './activity/LastActivityList';
import type { FilterLists } from './dashboard/counts';
import type { DashboardFilters } from './dashboard/filters';
import { MyDashBoard } from './dashboard/MyDashBoard';
import { MyDashBoardFilter } from './dashboard/MyDashBoardFilter';
import { Home } from './Home';
import { HomeSearchScreen } from './HomeSearchScreen';
import { MenuScreen } from './MenuScreen';
import { NotificationScreen } from './notifications/NotificationScreen';

/**
 * Each component sits behind a function, so it is looked up when asked for and not while this
 * table is built.
 */
export const homeScreens = defineScreens({
  MenuScreen: { title: 'Menu', header: 'bar', component: () => MenuScreen },
  LastActivityList: { title: 'Recent Activity', header: 'bar', component: () => LastActivityList },
  HomeSearchScreen: { header: 'none', component: () => HomeSearchScreen },
  NotificationsScreen: { title: 'Notifications', header: 'bar', component: () => NotificationScreen },
  MyDashBoard: { title: 'My DashBoard', header: 'bar', component: () => MyDashBoard },
  MyDashBoardFilter: { title: 'Filter', header: 'bar', component: () => MyDashBoardFilter },
});

export const homeMenuScreens = defineMenuScreens({ Home: () => Home });

declare module '#/core/navigation/screens' {
  // TypeScript merges these entries into the interface of that module; undefined stands for a
  // screen without parameters.
  interface ScreenParams {
    MenuScreen: undefined;
    LastActivityList: { project_id: Id };
    HomeSearchScreen: undefined;
    NotificationsScreen: undefined;
    MyDashBoard: undefined;
    /** `filterArray` is what there is to choose, once the dashboard knows it. */
    MyDashBoardFilter: {
      FILTERS: DashboardFilters;
      /**
       * The filters travel in through `FILTERS` and back to the caller through this callback.
       */
      onGoBack: (filters: DashboardFilters) => void;
      filterArray?: FilterLists;
    };
  }
}
