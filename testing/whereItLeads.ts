import { screens } from '#/app/screens';
import { navigationRef } from '#/core/navigation/navigation';
import type { ScreenName } from '#/core/navigation/screens';
import { goBack } from './goBack';

/** For the top of a test file: all other screens open blank, so that none of them loads or holds Back up. */
export function drawOnly(...names: ScreenName[]) {
  for (const [name, row] of Object.entries(screens))
    if (!names.includes(name as ScreenName)) jest.spyOn(row!, 'component').mockReturnValue(() => null);
}

/** The name and the parameters of the screen in front. */
export function inFront() {
  const { name, params } = navigationRef.getCurrentRoute()!;
  return [name, params];
}

/** Does something, and when that opens a screen, comes back and gives the screen's name and parameters. */
export async function whereItLeads(doing: () => Promise<unknown>) {
  const depth = () => navigationRef.getRootState()!.routes.length;
  const before = depth();
  await doing();
  if (depth() === before) return;
  const led = inFront();
  await goBack();
  return led;
}
