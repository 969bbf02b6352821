import { Text } from 'react-native';
import { crashes } from '#/testing/crashes';
import { openApp } from '#/testing/openApp';
import { screens } from './screens';

let broken: boolean;
function Fragile() {
  if (broken) throw new Error('no list');
  return <Text>Drawn</Text>;
}

beforeEach(() => {
  broken = true;
  jest.spyOn(console, 'error').mockImplementation(() => {}); // React prints what it has caught
  for (const name of ['TaskList', 'LeadListScreen', 'DocumentReceived'])
    jest.spyOn(screens[name]!, 'component').mockReturnValue(Fragile);
});

const reported = () => crashes.splice(0).map(({ message }) => message);

test.each([
  ['on the stack', { stack: ['DrawerContainer' as const, 'TaskList' as const] }],
  ['in the side menu', { main: 'LeadListScreen' as const }],
  ['in a tab', { main: 'DocumentReceived' as const }],
])('a screen that throws %s is reported and can be tried again', async (_, at) => {
  const app = await openApp({ as: 'pro', at });
  await app.sees('This screen could not be shown.');
  expect(reported()).toEqual(['no list']);
  expect(app.offers('Go back')).toBe(true);

  broken = false;
  await app.press('Try again');
  await app.sees('Drawn');
});

test('the way back leads to the screen below', async () => {
  const app = await openApp({ as: 'pro', at: { stack: ['DrawerContainer', 'MenuScreen', 'TaskList'] } });
  await app.press('Go back');
  expect(app.screens()).toEqual(['DrawerContainer', 'MenuScreen']);
  expect(reported()).toEqual(['no list']);
});
