import { test as base, expect, type Page } from '@playwright/test';
import { randomUUID } from 'node:crypto';
import type { Operation } from '#/core/api/endpoints';
import type { ScreenName, ScreenParams } from '#/core/navigation/screens';
import { OTP } from '#/sandbox/answers/account';
import type { Received } from '#/sandbox/engine/answers';
import type { Behaviour } from '#/sandbox/engine/backend';

export { expect };

/** The app in a phone's browser, with a back end of its own. */
class App {
  constructor(private page: Page) {}

  /** Starts the app, as someone who opens it for the first time. */
  open = () => this.page.goto('/app');

  /** Starts the app as a guest who has seen the introduction. */
  async openMain() {
    await this.page.addInitScript(() => window === window.top && localStorage.setItem('FIRST-TIME', '1'));
    await this.open();
    await expect(this.page.getByRole('tab', { name: 'Home' })).toBeVisible();
  }

  /** Signs in by the code that would come to this number; where it has several accounts, as that one. */
  async signIn(mobile: string, account?: string) {
    await this.press('Open menu');
    await this.press('Login');
    await this.page.getByLabel('Mobile Number').fill(mobile);
    await this.press('Send OTP');
    await this.page.getByLabel('Digit 1 of').fill(OTP);
    await this.press('Verify Now');
    if (account) await this.press(account);
    await expect(this.page.getByRole('tab', { name: 'Home' })).toBeVisible();
  }

  press = (name: string, role: 'button' | 'tab' = 'button') =>
    this.page.getByRole(role, { name, exact: true }).last().click();

  /** Presses Back and waits until the app has heard it: a second press before that would leave the page. */
  back = () =>
    this.page.evaluate(
      () =>
        new Promise<void>(heard => {
          window.addEventListener('popstate', () => setTimeout(heard), { once: true });
          window.history.back();
        }),
    );

  /** Opens a screen to which no way leads yet. */
  openScreen = <Name extends ScreenName>(name: Name, params: ScreenParams[Name]) =>
    this.page.evaluate(
      given => (window as unknown as { openScreen: (...given: unknown[]) => void }).openScreen(...given),
      [name, params],
    );

  /** Makes an operation answer otherwise from now on, or once. Without a behaviour it is itself again. */
  async answer(operation: Operation, behaviour?: Exclude<Behaviour, () => unknown>, { once = false } = {}) {
    await this.page.request.post('/sandbox', { params: { operation }, data: { behaviour, once } });
  }

  /** Every call of an operation, in order, once there are as many as expected. */
  async calls(operation: Operation, atLeast = 1): Promise<Received[]> {
    const read = async () => (await this.page.request.get('/sandbox', { params: { operation } })).json();
    await expect.poll(async () => (await read()).length, `calls of ${operation}`).toBeGreaterThanOrEqual(atLeast);
    return read();
  }

  /** The fields of the same calls. */
  async sent(operation: Operation, atLeast = 1) {
    return (await this.calls(operation, atLeast)).map(({ fields }) => fields);
  }
}

/** A journey: it fails as well when the app breaks or asks the back end for something that it can't answer. */
export const test = base.extend<{ app: App }>({
  app: async ({ page, context, baseURL }, runJourney) => {
    const faults: string[] = [];
    page.on('pageerror', error => faults.push(String(error)));
    page.on('response', async response => {
      if (response.status() === 501) faults.push(await response.text());
    });
    await context.addCookies([{ name: 'sandbox', value: randomUUID(), url: baseURL! }]);
    await runJourney(new App(page));
    expect(faults).toEqual([]);
  },
});
