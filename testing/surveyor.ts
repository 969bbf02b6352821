import { waitFor } from '@testing-library/react-native';
import { Image } from 'react-native';
import { offsetCoordinate } from '#/core/geo/geodesy';
import { clearTableIfExists, openDatabase } from '#/core/storage/database';
import { DatabaseConstants } from '#/core/storage/tables';
import { finger } from './finger';
import type { openApp } from './openApp';
import { setNetwork } from './setNetwork';

// What a surveyor does again and again, for the tests of the site survey.

export type App = Awaited<ReturnType<typeof openApp>>;

beforeEach(async () => {
  setNetwork(true);
  // The size of the map's picture.
  jest.spyOn(Image, 'getSize').mockImplementation((async () => ({ width: 412, height: 700 })) as never);
  for (const table of Object.values(DatabaseConstants)) await clearTableIfExists(await openDatabase(), table);
});

/** Lets the device fail at the next statement of this kind. */
export async function failWriting(statement: RegExp) {
  const database = await openDatabase();
  const run = database.runAsync.bind(database);
  const spy = jest.spyOn(database, 'runAsync').mockImplementation(((sql: string, values: string[]) => {
    if (!statement.test(sql)) return run(sql, values);
    spy.mockRestore();
    return Promise.reject(new Error('disk full'));
  }) as never);
}

export const reaches = (app: App, screen: string) => waitFor(() => expect(app.screens().at(-1)).toBe(screen));

/** A place so many metres from the corner of a roof in the sample town. */
export const at = (east: number, north: number) =>
  offsetCoordinate(offsetCoordinate({ latitude: 22.786266, longitude: 71.8847836 }, east, 90), north, 0);

export const square = (side: number) => [at(0, 0), at(side, 0), at(side, side), at(0, side)];

/** Draws a square roof and goes on to its building page. */
export async function outlineRoof(app: App, side = 10) {
  await app.choose('Draw type', 'Draw an area');
  for (const corner of square(side)) await finger.tapMap(corner);
  await app.press('Use this outline');
  await reaches(app, 'SiteSurveyScreen');
}

/** From the building page to the customer page, filled in and submitted. */
export async function submitCustomer(app: App, name: string) {
  await app.press('Next');
  await enterCustomer(app, name);
}

/** The customer page alone. */
export async function enterCustomer(app: App, name: string) {
  await app.type('Customer Name', name);
  await app.type('Mobile Number', '9000000011');
  await app.type('Adress', '12/3 Mill Road');
  await app.press('Submit');
}

/** The JSON records that an operation has been sent. */
export const requests = async (app: App, operation: Parameters<App['sent']>[0], calls = 1) =>
  (await app.sent(operation, calls)).map(({ request_data }) => JSON.parse(String(request_data)));

/** The names of the photos that went out, accepted or not. */
export const photosSent = (app: App) => app.calls('uploadSurvayImage').map(({ files }) => files.imagepath![0]!.name);
