import { act, fireEvent, screen } from '@testing-library/react-native';
import { queryClient } from '#/core/api/queryClient';
import type { Backend } from '#/sandbox/engine/backend';
import { type Bend, bends, bent } from '#/sandbox/engine/bends';
import { examples } from './examples';
import type { OpenedAs } from './examples/OpenedAs';
import { faultsOnScreen } from './faultsOnScreen';
import { openApp } from './openApp';

type Options = NonNullable<Parameters<typeof openApp>[0]>;
type Table = Record<string, { component: unknown } | (() => unknown)>;

const usualUser: Record<string, Options['as']> = { backoffice: 'admin', customer: 'customer' };

/** The screens of a feature, and how each is opened. */
function screensOf(feature: string, tables: Record<string, Table>) {
  const { openedAs = {} } = jest.requireActual<{ openedAs?: OpenedAs }>(`./examples/${feature}`);
  return Object.values(tables)
    .flatMap(table => Object.entries(table))
    .map(([name, row]) => {
      const at = 'component' in row ? [name, examples[name as keyof typeof examples]] : { main: name };
      const as = openedAs[name as keyof OpenedAs] ?? usualUser[feature] ?? 'pro';
      return { title: `${feature} ${name} opens`, options: { as, at } as Options };
    });
}

function allScreens() {
  const features = jest.requireActual<{ readdirSync: (folder: string) => string[] }>('fs').readdirSync('features');
  return [
    ...screensOf('shared', jest.requireActual('../ui/screens')),
    ...features.flatMap(feature => screensOf(feature, jest.requireActual(`../features/${feature}/screens`))),
  ];
}

/** Waits until nothing is on its way, and no answer has led to another call. */
async function loadsEnd(backend: Backend) {
  let answered;
  do {
    answered = backend.answered.length;
    await act(() => new Promise<void>(done => setTimeout(done)));
  } while (backend.answering || queryClient.isFetching() || backend.answered.length > answered);
}

/** Opens the folded sections one by one, since opening one may close another. */
async function faultsInSections(backend: Backend) {
  const faults: string[] = [];
  for (const heading of screen.queryAllByRole('button', { expanded: false })) {
    await act(async () => void fireEvent.press(heading));
    await loadsEnd(backend);
    faults.push(...faultsOnScreen());
  }
  return faults;
}

/** Opens the app and gives what is wrong there once everything has loaded. */
export async function faultsOfOpening(options: Options) {
  const faults: string[] = [];
  // The app catches a screen that throws, and React logs the error.
  const { error } = console;
  console.error = (...given: unknown[]) => {
    const thrown = given.find(part => part instanceof Error);
    if (thrown) faults.push(`throws ${thrown.stack?.split('\n', 3).join(' ')}`);
    else if (!options.bend) error(...given);
  };
  try {
    const { backend } = await openApp(options);
    await loadsEnd(backend);
    faults.push(...faultsOnScreen(), ...(await faultsInSections(backend)));
    return { faults: [...new Set(faults)], answers: backend.answered };
  } finally {
    console.error = error;
  }
}

const changes = (bend: Bend, answers: Backend['answered']) =>
  answers.some(answer => JSON.stringify(bent(answer, bend)) !== JSON.stringify(answer));

/**
 * Opens screens with their good answers, then in every way that bends one of those. Several test files take a share
 * each, so that they run side by side.
 */
export function opensEveryScreen({ share, of }: { share: number; of: number }) {
  test.each(allScreens().filter((_, index) => index % of === share - 1))('$title', async ({ options }) => {
    const { faults, answers } = await faultsOfOpening(options);
    expect(faults).toEqual([]);
    for (const bend of bends.filter(one => changes(one, answers))) {
      const opened = await faultsOfOpening({ ...options, bend });
      faults.push(...opened.faults.map(fault => `with ${bend}: ${fault}`));
    }
    expect(faults).toEqual([]);
  });
}
