import { describeMain } from '#/core/navigation/navigation';
import type { ScreenRow } from '#/core/navigation/screens';
import { DrawerNavigator } from './main/DrawerNavigator';
import { places } from './main/places';
import { screens } from './screens';

const DrawerContainer: ScreenRow = { title: 'Home', header: 'none', component: () => DrawerNavigator };
describeMain(places);

/** What the root stack can show after its first screen. */
export const stackRows = Object.entries({ DrawerContainer, ...screens }).filter(([name]) => name !== 'Splash');
