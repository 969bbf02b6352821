// `npm run bench` prints the app's speed and size, one figure a line. A new figure is one more `print`;
// a page that only measures stands in tools/bench/ and opens with `openBenchPage`.
import { readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { findBrowser, installBrowser, installPackages } from './install.mjs';
import { finish, forgetSettings, root } from './programs.mjs';
import { phone, serve, signIn } from './servedApp.mjs';

const folder = `${root}dist/bench`;

function print(what, figure, unit) {
  console.log(`${what}: ${Math.round(figure)} ${unit}`);
}

async function build(command) {
  const { succeeded, output } = await finish(command);
  if (!succeeded) throw new Error(output);
}

/** Builds the app for a platform. With source maps apart the script has no debug data, as in a release. */
async function filesOf(platform) {
  const target = `${folder}/${platform}`;
  await build(['expo', 'export', '-p', platform, '--source-maps', '--output-dir', target]);
  return readdirSync(target, { recursive: true })
    .map(name => ({ name: name.replaceAll('\\', '/'), facts: statSync(`${target}/${name}`) }))
    .filter(({ name, facts }) => facts.isFile() && !name.endsWith('.map'))
    .map(({ name, facts }) => ({ name, size: facts.size }));
}

function printSize(what, files, belongs) {
  print(what, files.filter(({ name }) => belongs(name)).reduce((sum, { size }) => sum + size, 0) / 1000, 'kB');
}

/** When one of these is on show, in milliseconds since the page was opened. */
async function timeOf(page, selector) {
  const isThere = wanted =>
    [...document.querySelectorAll(wanted)].some(element => element.checkVisibility()) && performance.now();
  return (await page.waitForFunction(isThere, selector)).jsonValue();
}

/** Milliseconds from opening the page until one of these is on show. */
async function timeUntil(selector) {
  const context = await browser.newContext(phone); // nothing cached, nobody signed in
  const page = await context.newPage();
  await page.goto(`${address}/app`, { waitUntil: 'commit' });
  const milliseconds = await timeOf(page, selector);
  await context.close();
  return milliseconds;
}

/**
 * Starts the app again; gives the milliseconds from the answer that signs the user in until the home screen is there.
 */
async function timeFromSignInToHome(page) {
  await page.reload({ waitUntil: 'commit' });
  const home = await timeOf(page, '[aria-label="View All"]');
  return (
    home -
    (await page.evaluate(
      () =>
        performance.getEntriesByType('resource').findLast(({ name }) => name.endsWith('/customers/login')).responseEnd,
    ))
  );
}

async function medianOfFive(measure) {
  const figures = [];
  for (let run = 0; run < 5; run++) figures.push(await measure());
  return figures.sort((a, b) => a - b)[2];
}

/** Opens a page of tools/bench/, built like the app. */
async function openBenchPage(name) {
  const script = `${name}.js`;
  const options = [
    '--platform',
    'web',
    '--dev',
    'false',
    '--bundle-output',
    `${folder}/web/${script}`,
    '--assets-dest',
    `${folder}/web`,
  ];
  await build(['expo', 'export:embed', '--entry-file', `tools/bench/${name}.tsx`, ...options]);
  const html = readFileSync(`${folder}/web/index.html`, 'utf8').replace(
    /<script src="[^"]+"/,
    `<script src="/${script}"`,
  );
  writeFileSync(`${folder}/web/${name}.html`, html);
  const page = await browser.newPage(phone);
  await page.goto(`${address}/${name}.html`);
  return page;
}

/** Scrolls the list from its first to its last row as fast as a strong flick, and gives the time of each frame. */
async function scrollThrough(page, firstRow, lastRow) {
  await page.getByText(firstRow).waitFor();
  return page.evaluate(async text => {
    const nextFrame = () => new Promise(requestAnimationFrame);
    const scrolls = box => box.scrollHeight > box.clientHeight && getComputedStyle(box).overflowY === 'auto';
    const list = [...document.querySelectorAll('div')].find(scrolls);
    const frames = [];
    let last = await nextFrame();
    while (!list.textContent.includes(text)) {
      const now = await nextFrame();
      frames.push(now - last);
      list.scrollTop += (now - last) * 8; // 8,000 points a second
      last = now;
    }
    return frames;
  }, lastRow);
}

/** The longest time in milliseconds from a tap or a key press to the picture that answers it. */
async function slowestAnswer(page, act) {
  await page.evaluate(() => {
    globalThis.answers = [16]; // the browser tells of nothing that is faster
    const keep = list => globalThis.answers.push(...list.getEntries().map(({ duration }) => duration));
    new PerformanceObserver(keep).observe({ type: 'event', durationThreshold: 16 });
  });
  await act();
  await page.waitForTimeout(500); // the browser tells of them a moment later
  return page.evaluate(() => Math.max(...globalThis.answers));
}

/** Drags the map in circles for three seconds, and gives the frames a second. */
async function framesWhileDragging(page) {
  await page.mouse.move(246, 450);
  await page.mouse.down();
  const counted = page.evaluate(async () => {
    const start = await new Promise(requestAnimationFrame);
    let [frames, now] = [0, start];
    for (; now - start < 3000; frames++) now = await new Promise(requestAnimationFrame);
    return (1000 * frames) / (now - start);
  });
  const end = Date.now() + 3000;
  for (let turn = 0; Date.now() < end; turn += 0.2)
    await page.mouse.move(206 + 40 * Math.cos(turn), 450 + 40 * Math.sin(turn));
  await page.mouse.up();
  return counted;
}

forgetSettings();
installPackages();
installBrowser();
const { chromium } = await import('@playwright/test');

const android = await filesOf('android');
printSize('Android bundle as shipped', android, name => name.endsWith('.hbc'));
printSize('Android, fonts and pictures', android, name => name.startsWith('assets/'));

const web = await filesOf('web');
const startPage = readFileSync(`${folder}/web/index.html`, 'utf8');
printSize('Browser, start script', web, name => name.endsWith('.js') && startPage.includes(name));
printSize('Browser, scripts that load later', web, name => name.endsWith('.js') && !startPage.includes(name));
printSize('Browser, database and code reader (WebAssembly), later too', web, name => name.endsWith('.wasm'));

const address = await serve(`${folder}/web`);
const browser = await chromium.launch({ executablePath: findBrowser() });

// The second figure includes the time for which the first screen is held.
print(
  'Opening the page to the first text, median of five',
  await medianOfFive(() => timeUntil('#root [dir="auto"]')),
  'ms',
);
print(
  'Opening the page to the first usable screen, median of five',
  await medianOfFive(() => timeUntil('[role="button"], input')),
  'ms',
);

const signedIn = await signIn(browser, address);
print(
  'Home screen of a signed-in user after the server has answered, median of five',
  await medianOfFive(() => timeFromSignInToHome(signedIn)),
  'ms',
);

const frames = await scrollThrough(await openBenchPage('thousandRows'), 'Rooftop plant 1 ', 'Rooftop plant 1000 ');
print(
  'Scrolling 1,000 rows',
  (1000 * frames.length) / frames.reduce((sum, time) => sum + time, 0),
  'frames per second',
);
print(
  'Scrolling 1,000 rows, frames within 17 ms',
  (100 * frames.filter(time => time < 17).length) / frames.length,
  '%',
);

const form = await openBenchPage('form');
print(
  'Typing into a form of 40 fields, slowest key press',
  await slowestAnswer(form, () => form.getByLabel('Reading 20').pressSequentially('Sunvale 4711')),
  'ms',
);
print(
  'Opening a sheet of 700 entries',
  await slowestAnswer(form, () => form.getByRole('button', { name: 'Inverter' }).click()),
  'ms',
);

const roof = await openBenchPage('largeRoof');
await roof.getByTestId('map').waitFor();
const { modules } = await roof.evaluate(() => layOut());
print(
  `Laying out 5,000 m² with 20 obstructions and their shadows (${modules} modules), median of five`,
  await medianOfFive(() => roof.evaluate(() => layOut().milliseconds)),
  'ms',
);
print('Moving the map with those modules', await framesWhileDragging(roof), 'frames per second');

await browser.close();
process.exit();
