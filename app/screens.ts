import type { ScreenRow } from '#/core/screens';
import { stagesScreens } from '#/features/stages/screens';
import { sharedScreens } from '#/ui/screens';
import { NotAvailableYet } from './NotAvailableYet';
import { remainingScreens } from './remainingScreens';

const notAvailableYet = () => NotAvailableYet;

/** Every screen of the app by its name. The stack starts with `Splash`. */
export const screens: Record<string, ScreenRow> = {
  ...Object.fromEntries(Object.entries(remainingScreens).map(([name, row]) => [name, { ...row, component: notAvailableYet }])),
  ...sharedScreens,
  ...stagesScreens,
};
