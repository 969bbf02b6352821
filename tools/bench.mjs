// `npm run bench` prints the app's speed and size, one figure a line. A new figure is one more `print`;
// a page that only measures stands in tools/bench/ and opens with `openBenchPage`.
import { readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { createInterface } from 'node:readline';
import { findBrowser, installBrowser, installPackages } from './install.mjs';
import { finish, forgetSettings, root, start } from './programs.mjs';

const folder = `${root}dist/bench`;
const phone = { viewport: { width: 412, height: 915 } };

function print(what, figure, unit) {
  console.log(`${what}: ${Math.round(figure)} ${unit}`);
}

async function build(command) {
  const { succeeded, output } = await finish(command);
  if (!succeeded) throw new Error(output);
}

/** Builds the app for a platform and gives the size of its script in kB. */
async function scriptSize(platform) {
  const target = `${folder}/${platform}`;
  await build(['expo', 'export', '-p', platform, '--output-dir', target]);
  const files = readdirSync(target, { recursive: true }).filter(file => /\.(js|hbc)$/.test(file));
  return files.reduce((sum, file) => sum + statSync(`${target}/${file}`).size, 0) / 1000;
}

/** Serves the browser build with its back end; gives the address. */
async function serve() {
  const server = start(['tsx', 'sandbox/server.ts'], {
    env: { PORT: '0', APP_FOLDER: `${folder}/web` },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  for await (const line of createInterface(server.stdout)) {
    const port = /port (\d+)/.exec(line)?.[1];
    if (port) return `http://127.0.0.1:${port}`;
  }
  throw new Error('The back end did not start.');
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

/** The app with someone signed in, who is signed in again each time it starts. */
async function signIn() {
  const page = await (await browser.newContext(phone)).newPage();
  await page.addInitScript(() => localStorage.setItem('FIRST-TIME', '1'));
  await page.goto(`${address}/app`);
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  await page.evaluate(() => openScreen('LoginWithEmail'));
  await page.getByLabel('Email', { exact: true }).last().fill('arjun@sunvale.example');
  await page.getByLabel('Password', { exact: true }).last().fill('solar123');
  await page.keyboard.press('Enter');
  await page.getByText('Arjun Deshmane').first().waitFor();
  return page;
}

/** Starts the app again; gives the milliseconds from the answer that signs the user in until the home screen is there. */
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

print('Browser build, script size', await scriptSize('web'), 'kB');
print('Android bundle, script size', await scriptSize('android'), 'kB');

const address = await serve();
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

const signedIn = await signIn();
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
