import { createInterface } from 'node:readline';
import { start } from './programs.mjs';

export const phone = { viewport: { width: 412, height: 915 } };

/** Serves a browser build with its back end; gives the address. */
export async function serve(folder) {
  const server = start(['tsx', 'sandbox/server.ts'], {
    env: { PORT: '0', APP_FOLDER: folder },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  for await (const line of createInterface(server.stdout)) {
    const port = /port (\d+)/.exec(line)?.[1];
    if (port) return `http://127.0.0.1:${port}`;
  }
  throw new Error('The back end did not start.');
}

/** The app with someone signed in, who is signed in again each time it starts. */
export async function signIn(browser, address) {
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
