import { expect, test } from './app';

test('the app starts', async ({ app, page }) => {
  await app.open();
  await expect(page.locator('#root')).toHaveText(/\w/);
});

test.describe('on a computer', () => {
  test.use({ viewport: { width: 1280, height: 1000 }, isMobile: false });

  test('the start page shows the app at the size of a phone', async ({ page, baseURL }) => {
    await page.goto('/');
    const frame = page.getByTitle('The app');
    expect(await frame.boundingBox()).toMatchObject({ width: 412, height: 915 });
    await expect(frame.contentFrame().locator('#root')).toHaveText(/\w/);
    expect(page.url()).toBe(`${baseURL}/`);
  });
});
