import type { MenuScreenName, ScreenName, ScreenRow } from '#/core/screens';
import { accountScreens } from '#/features/account/screens';
import { homeMenuScreens, homeScreens } from '#/features/home/screens';
import { inspectionScreens } from '#/features/inspection/screens';
import { projectsScreens } from '#/features/projects/screens';
import { stagesScreens } from '#/features/stages/screens';
import { sharedScreens } from '#/ui/screens';
import { NotAvailableYet } from './NotAvailableYet';
import { remainingScreens } from './remainingScreens';

const notAvailableYet = () => NotAvailableYet;

/** Every screen of the app by its name. The stack starts with `Splash`. */
export const screens: Record<string, ScreenRow> = {
  ...Object.fromEntries(Object.entries(remainingScreens).map(([name, row]) => [name, { ...row, component: notAvailableYet }])),
  ...sharedScreens,
  ...accountScreens,
  ...homeScreens,
  ...inspectionScreens,
  ...projectsScreens,
  ...stagesScreens,
};

/** The screens that stand in the side menu or in a tab and not on the stack. */
export const menuScreens: Record<MenuScreenName, ScreenRow['component']> = {
  MarketPlace: notAvailableYet,
  ConnectedCustomer: notAvailableYet,
  MySavedSurvey: notAvailableYet,
  MyApplications: notAvailableYet,
  ...homeMenuScreens,
};

/** A screen for the side menu or a tab, which also show screens of the stack. */
export const componentOf = (name: ScreenName | MenuScreenName) =>
  (name in menuScreens ? menuScreens[name as MenuScreenName] : screens[name]!.component)();
