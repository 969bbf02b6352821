// `npm test` checks everything; `npm test -- remarks` runs the component tests whose path matches.
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { findBrowser, installBrowser, installPackages } from './install.mjs';
import { finish, forgetSettings } from './programs.mjs';

const patterns = process.argv.slice(2);
const reports = mkdtempSync(join(tmpdir(), 'reports-'));
process.on('exit', () => rmSync(reports, { recursive: true, force: true }));

const componentReport = join(reports, 'components.json');
const componentTests = {
  command: ['jest', '--no-watchman', '--json', '--outputFile', componentReport, ...patterns],
  counts: () => {
    const { numPassedTests, numFailedTests, numRuntimeErrorTestSuites } = read(componentReport);
    return { passed: numPassedTests, failed: numFailedTests + numRuntimeErrorTestSuites };
  },
};

const journeyReport = join(reports, 'journeys.json');
const journeys = {
  command: ['playwright', 'test', '--forbid-only', '--reporter=list,json'],
  env: { PLAYWRIGHT_JSON_OUTPUT_FILE: journeyReport },
  counts: () => {
    const { stats, errors } = read(journeyReport);
    return { passed: stats.expected + stats.flaky, failed: stats.unexpected + errors.length };
  },
};

const read = file => JSON.parse(readFileSync(file, 'utf8'));
const total = { passed: 0, failed: 0 };

/** Adds a finished step to the total: its tests, or itself when it has none. */
function count(succeeded, counts = () => ({ passed: Number(succeeded), failed: 0 })) {
  let result = { passed: 0, failed: 0 };
  try {
    result = counts();
  } catch {
    // It broke off before its report.
  }
  // A step that broke off or ran nothing is a failure, whatever its report says.
  if (!succeeded || !result.passed) result.failed ||= 1;
  total.passed += result.passed;
  total.failed += result.failed;
  return result;
}

async function step(title, { command, env, counts }) {
  const began = Date.now();
  const { succeeded, output } = await finish(command, { env });
  const { passed, failed } = count(succeeded, counts);
  const tests = counts ? `: ${passed} passed, ${failed} failed` : '';
  console.log(`${failed ? '✗' : '✓'} ${title}${tests} (${secondsSince(began)} s)`);
  if (failed) console.log(`\n${output.trim()}\n`);
  return !failed;
}

function cannotRun(title, reason) {
  total.failed += 1;
  console.log(`✗ ${title}: ${reason}`);
}

const secondsSince = began => Math.round((Date.now() - began) / 1000);

async function checkEverything() {
  const began = Date.now();
  installBrowser();
  const [built] = await Promise.all([
    step('Browser build', { command: ['expo', 'export', '-p', 'web', '--source-maps', '--output-dir', 'dist/web'] }),
    step('Android bundle', { command: ['expo', 'export', '-p', 'android', '--output-dir', 'dist/android'] }),
    step('Types', { command: ['tsc', '--noEmit'] }),
    step('Linter', { command: ['oxlint'] }),
    step('Formatter (`npm run format` mends it)', { command: ['oxfmt', '--check'] }),
    step('Icon font (`npm run icons` mends it)', { command: ['tools/icons.mjs', '--check'] }),
  ]);
  // Tests wait for what they expect to see, so they get the computer to themselves.
  await step('Component tests', componentTests);
  const browser = findBrowser();
  if (!browser)
    cannotRun('Browser journeys', 'there is no browser. Install Chromium or Google Chrome, or name one in CHROMIUM.');
  else if (!built) cannotRun('Browser journeys', 'there is no browser build to run them on.');
  else {
    await step('What the start evaluates', { command: ['tools/lightStart.mjs', 'dist/web'] });
    await step('Browser journeys', { ...journeys, env: { ...journeys.env, CHROMIUM: browser } });
  }
  console.log(`All steps took ${secondsSince(began)} s.`);
}

forgetSettings();
installPackages();
if (patterns.length)
  count((await finish(componentTests.command, { stdio: 'inherit' })).succeeded, componentTests.counts);
else await checkEverything();

console.log(`${total.passed} passed, ${total.failed} failed`);
process.exitCode = total.failed ? 1 : 0;
