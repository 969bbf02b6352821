import { screen } from '@testing-library/react-native';
import { StatusBar } from 'react-native';
import { navigationRef } from '#/core/navigation/navigation';
import { store } from '#/core/store/store';
import { bends, bent } from '#/sandbox/engine/bends';
import { faultsOfOpening } from '#/testing/everyScreen';
import { openApp } from '#/testing/openApp';
import { joined } from './screens';

test('every screen has its name', async () => {
  await openApp();
  expect(navigationRef.getRootState()!.routeNames).toHaveLength(191);
});

test('a name in two tables stops the app', () => {
  expect(() => joined({ Remarks: 1, Expenses: 2 }, { Remarks: 3 })).toThrow('"Remarks"');
});

test.each([
  ['LoginScreen', 'dark-content'],
  ['CallSupprt', 'dark-content'],
  ['TermsAndCondition', 'light-content'],
  ['HomeSearchScreen', 'light-content'],
] as const)('on top of %s the time is readable', async (name, look) => {
  await openApp({ as: 'pro', at: { stack: ['LoginScreen', name] } });
  expect(screen.UNSAFE_getAllByType(StatusBar).at(-1)!.props.barStyle).toBe(look); // the last one counts
});

describe.each(['pro', 'customer', 'admin'] as const)('the main screen of %s', as => {
  test.each(bends.filter(bend => bend !== 'empty answers'))('opens with a record that has %s', async bend => {
    await openApp({ as, at: 'LoginScreen' });
    const { user, admin } = store.getState();
    const record = bent({ ...user.user, ...admin.admin }, bend);
    expect((await faultsOfOpening({ as, at: 'DrawerContainer', record, bend })).faults).toEqual([]);
  });
});
