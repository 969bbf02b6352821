import { appStore } from '#/platform/appStore';
import { deviceFacts } from '#/platform/deviceFacts';
import { compareVersions, updateNeeded } from './updateNeeded';

jest.mock('#/platform/deviceFacts', () => ({ deviceFacts: jest.fn() }));

test.each([
  ['2.0', '1.9.9', true],
  ['1.2', '1.2.1', false],
  ['1.2.1', '1.2', true],
  ['1.10', '1.9', true],
  ['1.9', '1.10', false],
  ['1.2', '1.2', false],
  ['1.x.3', '1.0.2', true],
])('%s is newer than %s: %s', (version, installed, newer) => expect(compareVersions(version, installed)).toBe(newer));

test.each([
  ['1', false],
  ['0', true],
  [1, true],
  [undefined, true],
])('where the server decides, the flag %j asks for an update: %s', async (flag, needed) =>
  expect(await updateNeeded(flag)).toBe(needed),
);

test.each<[string, () => Promise<Response>, boolean]>([
  ['a newer version', async () => Response.json({ results: [{ version: '1.3' }] }), true],
  ['the same version', async () => Response.json({ results: [{ version: '1.2' }] }), false],
  ['no entry', async () => Response.json({ results: [] }), false],
  ['an error page', async () => new Response('<html>', { status: 500 }), false],
  ['no answer', () => Promise.reject(new TypeError('Network request failed')), false],
])('where the store decides, %s: update %s', async (_, answer, needed) => {
  jest.replaceProperty(appStore, 'knownBy', 'store');
  jest.mocked(deviceFacts).mockResolvedValue({ appId: 'org.example.app', version: '1.2' } as never);
  globalThis.fetch = jest.fn(answer);
  expect(await updateNeeded('1')).toBe(needed);
  expect(globalThis.fetch).toHaveBeenCalledWith(
    expect.stringMatching(/[?&]bundleId=org\.example\.app$/),
    expect.anything(),
  );
});
