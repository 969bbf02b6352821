// `node tools/lightStart.mjs dist/web` starts a browser build that has source maps, as a guest and signed in, and
// fails when more is evaluated than the first screen needs. It also tells what the home screen adds.
import { chromium } from '@playwright/test';
import { readdirSync, readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { findBrowser } from './install.mjs';
import { phone, serve, signIn } from './servedApp.mjs';

const folder = process.argv[2];

const heavy = {
  map: /\/(leaflet|platform\/map|ui\/map)\//,
  scanner: /\/(expo-camera|barcode-detector|ui\/scanner)\//,
  'phone parser': /\/libphonenumber-js\//,
  'animation library': /\/react-native-(reanimated|worklets|sortables)\//,
};
const isOtherScreen = file => file.startsWith('/features/') && !/\/(screens\.ts|start\/Splash\.tsx)$/.test(file);

/** The file of each module by its number. A module's last line ends with that number. */
function filesByNumber() {
  const files = new Map();
  for (const name of readdirSync(folder, { recursive: true }).filter(name => name.endsWith('.js.map'))) {
    const map = new SourceMap(JSON.parse(readFileSync(`${folder}/${name}`, 'utf8')));
    const lines = readFileSync(`${folder}/${name.slice(0, -4)}`, 'utf8').split('\n');
    lines.forEach((text, line) => {
      const number = /\},(\d+),[[{][^()]*\);$/.exec(text)?.[1];
      const { generatedLine, originalSource } = map.findEntry(line, text.length / 2);
      if (number && generatedLine === line) files.set(Number(number), originalSource);
    });
  }
  return files;
}

/** Runs in the page: notes each module as it is evaluated. */
function watchModules() {
  globalThis.evaluated = [];
  let define;
  const noting = (factory, number, ...rest) =>
    define((...given) => (globalThis.evaluated.push(number), factory(...given)), number, ...rest);
  Object.defineProperty(globalThis, '__d', {
    get: () => define && noting,
    set(its) {
      define = its;
    },
  });
}

/** The files that are evaluated while the first screen stands, and those that follow until the home screen does. */
async function measure(page) {
  const evaluated = async () => (await page.evaluate('evaluated')).map(number => files.get(number) ?? '');
  await page.addInitScript(watchModules);
  // Timers stand still, so the first screen stays while all that it fetches arrives.
  await page.clock.install({ time: Date.now() - 60_000 });
  await page.clock.pauseAt(Date.now());
  await page.goto(`${address}/app`);
  await page.getByLabel('quorvidesk').waitFor();
  while (!(await evaluated()).includes('/app/stackRows.ts')) await page.waitForTimeout(100);
  await page.waitForLoadState('networkidle');
  const first = await evaluated();
  await page.clock.resume();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  await page.waitForTimeout(1000);
  return { first, home: (await evaluated()).slice(first.length) };
}

function report(who, { first, home }) {
  const heavyIn = list => Object.keys(heavy).filter(name => list.some(file => heavy[name].test(file)));
  const tooEarly = [...first.filter(isOtherScreen), ...heavyIn(first)];
  console.log(`${who}: ${first.length} of ${files.size} modules up to the first screen.`);
  console.log(`  The home screen adds ${home.length}; heavy among them: ${heavyIn(home).join(', ') || 'none'}.`);
  if (tooEarly.length) console.log(`  Evaluated too early: ${tooEarly.join(', ')}`);
  return !tooEarly.length;
}

setTimeout(() => {
  throw new Error('The app did not start.');
}, 180_000);

const files = filesByNumber();
const address = await serve(folder);
const browser = await chromium.launch({ executablePath: findBrowser() });
const guest = await browser.newPage(phone);
await guest.addInitScript(() => localStorage.setItem('FIRST-TIME', '1'));
const results = [
  report('Guest', await measure(guest)),
  report('Signed in', await measure(await signIn(browser, address))),
];
await browser.close();
process.exit(results.every(Boolean) ? 0 : 1);
