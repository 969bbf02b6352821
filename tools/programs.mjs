import { spawn } from 'node:child_process';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

// Where the packages keep what they run. Node starts it directly, so that ending it ends all of it.
const programs = {
  expo: 'expo/bin/cli',
  jest: 'jest/bin/jest.js',
  oxfmt: 'oxfmt/bin/oxfmt',
  oxlint: 'oxlint/bin/oxlint',
  playwright: '@playwright/test/cli.js',
  tsc: 'typescript/bin/tsc',
  tsx: 'tsx/dist/cli.mjs',
};

// Nothing asks, opens a window or reaches for the network.
const quiet = {
  BROWSER: 'none',
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_UNSTABLE_HEADLESS: '1', // else it downloads a debugger, even so
  EXPO_NO_WEB_SETUP: '0', // else the line above makes it warn
};

/** All that runs here talks to the local back end, whatever server this computer builds for. */
export function forgetSettings() {
  process.env.EXPO_NO_DOTENV = '1';
  for (const name in process.env) if (name.startsWith('EXPO_PUBLIC_')) delete process.env[name];
}

const running = new Set();
process.on('exit', () => running.forEach(child => child.kill()));
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit(1));

/** Starts a program of the installed packages, or a file of the project; it ends with this process at the latest. */
export function start([program, ...args], { env, stdio = ['ignore', 'pipe', 'pipe'] } = {}) {
  const file = program in programs ? `${root}node_modules/${programs[program]}` : root + program;
  const child = spawn(process.execPath, [file, ...args], {
    cwd: root,
    stdio,
    env: { ...process.env, ...quiet, ...env },
  });
  running.add(child);
  child.on('exit', () => running.delete(child));
  return child;
}

/** Runs a program to its end and gives all that it said. */
export function finish(command, options) {
  return new Promise(done => {
    let output = '';
    const child = start(command, options);
    for (const stream of [child.stdout, child.stderr]) stream?.setEncoding('utf8').on('data', text => (output += text));
    child.on('error', error => (output += error.message));
    child.on('close', code => done({ succeeded: code === 0, output }));
  });
}
