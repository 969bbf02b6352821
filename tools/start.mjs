// Starts the app and its local back end, and names the one address where both answer.
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { createInterface } from 'node:readline';
import { installPackages } from './install.mjs';

const root = new URL('..', import.meta.url);

const isFree = port =>
  new Promise(answer => {
    const probe = createServer();
    probe.once('error', () => answer(false));
    probe.listen(port, '127.0.0.1', () => probe.close(() => answer(true)));
  });

async function freePort(from) {
  for (let port = from; port < from + 100; port++) if (await isFree(port)) return port;
  console.error(`No free port between ${from} and ${from + 99}.`);
  process.exit(1);
}

function start(args, env, show) {
  const child = spawn('npx', args, { cwd: root, stdio: ['ignore', 'pipe', 'inherit'], env: { ...process.env, ...env } });
  createInterface(child.stdout).on('line', line => show(line) && console.log(line));
  child.on('exit', code => {
    console.error(`${args[0]} has stopped.`);
    process.exit(code ?? 1);
  });
}

installPackages();
const port = await freePort(Number(process.env.PORT) || 8090);
const appPort = await freePort(port + 100);

// Expo names addresses of its own that lead past the back end.
const quietEnv = { BROWSER: 'none', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
start(['expo', 'start', '--web', '--port', String(appPort)], quietEnv, line => /error|warn|unable/i.test(line));
start(['tsx', 'watch', '--clear-screen=false', 'sandbox/server.ts'], { PORT: String(port), APP_PORT: String(appPort) }, () => true);

const address = `http://localhost:${port}`;
console.log('Preparing the app …');
for (;;) {
  const html = await fetch(`${address}/app`).then(
    answer => (answer.ok ? answer.text() : ''),
    () => '',
  );
  // Asking for the script builds it, so that the first visit doesn't wait.
  const script = /<script src="([^"]+)"/.exec(html)?.[1];
  if (script && (await fetch(new URL(script.replaceAll('&amp;', '&'), address))).ok) break;
  await new Promise(done => setTimeout(done, 500));
}
console.log(`\n  The app runs at ${address}\n`);
