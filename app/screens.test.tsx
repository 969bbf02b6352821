import { act, screen } from '@testing-library/react-native';
import type { ScreenName } from '#/core/screens';
import { examples } from '#/sandbox/jest/examples';
import { type Entry, openApp } from '#/sandbox/jest/openApp';
import { remainingScreens } from './remainingScreens';
import { screens } from './screens';

const built = Object.keys(screens).filter(name => !(name in remainingScreens)) as ScreenName[];
const entry = (name: ScreenName) => [name, (examples as Record<string, object>)[name]] as Entry;

test('every screen has its name', () => expect(Object.keys(screens)).toHaveLength(191));

test('a screen that is not built yet says so', async () => {
  const app = await openApp({ at: Object.keys(remainingScreens).at(-1) as ScreenName });
  await app.sees('Not available yet');
});

describe.each(['good', 'empty'] as const)('with %s answers', answers => {
  test.each(built)('%s opens', async name => {
    await openApp({ as: 'pro', at: entry(name), emptyAnswers: answers === 'empty' });
    await act(async () => {});
    expect(screen.toJSON()).toBeTruthy();
  });
});
