import { localServer } from '#/platform/localServer';
import { localKeys } from './localBackend';

const before = { ...process.env };
afterEach(() => {
  for (const name of Object.keys(process.env)) if (!(name in before)) delete process.env[name];
});

function loaded(path: string) {
  jest.resetModules();
  return require(path);
}

function missing() {
  try {
    loaded('#/app.config');
    return [];
  } catch (error) {
    return String(error).match(/EXPO_PUBLIC_\w+/g) ?? [String(error)];
  }
}

test('a build for a real server stops until nothing of the local back end is left in it', () => {
  expect(missing()).toEqual([]);
  process.env.EXPO_PUBLIC_BASE_URL = 'https://solar.example/admin';
  expect(missing()).toContain('EXPO_PUBLIC_SIGNING_KEY');
  for (const name of missing()) process.env[name] = 'given';

  expect(JSON.stringify(loaded('#/app.config').default.plugins)).toContain('"usesCleartextTraffic":false');
  const { settings, usesLocalBackend } = loaded('./settings');
  expect(usesLocalBackend).toBe(false);
  for (const local of [localServer, ...Object.values(localKeys)]) expect(JSON.stringify(settings)).not.toContain(local);
});
