import { expect, test } from './app';

test.use({
  permissions: ['geolocation', 'camera'],
  geolocation: { latitude: 22.786266, longitude: 71.8847836 },
  launchOptions: {
    executablePath: process.env.CHROMIUM || '/usr/bin/chromium',
    args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  },
});

test('a plant photo is taken with the camera, stamped, saved, and there on the next visit', async ({ app, page }) => {
  await app.openMain();
  await app.signIn('9000000002');
  await app.openTile('Projects');
  await page.getByLabel('Search Here').fill('ganapati');
  await expect(page.getByText(/^Total: 4 /)).toBeVisible();
  await page.getByRole('button', { name: /second roof \(120\skW\)/ }).click();
  await app.press('Plant Photo');
  await expect(page.getByText('No image available')).toBeVisible();

  await app.press('Take a photo');
  await page.waitForFunction(() => document.querySelector('video')?.readyState === 4);
  await app.press('Take the photo');
  await expect(page.getByText(/Sundarvel, Gujarat \d{6}/).last()).toBeVisible();
  await app.press('Save');
  const photo = page.getByRole('button', { name: 'Open photo 1' });
  await expect(photo).toBeVisible();
  await app.press('Save');
  await expect(page.getByText('Plant photos saved.')).toBeVisible();

  await app.press('Plant Photo');
  await expect(photo.locator('img')).toHaveAttribute('src', /^http/);
  // The stand-in camera sees only green, so whatever is white in the stored picture is the stamp's writing.
  const shares = await photo.locator('img').evaluate(async (image: HTMLImageElement) => {
    await image.decode();
    const brush = new OffscreenCanvas(image.naturalWidth, image.naturalHeight).getContext('2d')!;
    brush.drawImage(image, 0, 0);
    const pixels = new Uint32Array(brush.getImageData(0, 0, image.naturalWidth, image.naturalHeight).data.buffer);
    const shareOf = (holds: (pixel: number) => boolean) => pixels.filter(holds).length / pixels.length;
    return {
      white: shareOf(pixel => pixel === 0xffffffff),
      green: shareOf(pixel => ((pixel >> 8) & 255) > (pixel & 255) + 100),
    };
  });
  expect(shares.green).toBeGreaterThan(0.7);
  expect(shares.white).toBeGreaterThan(0.0005);
});

test("a project's newest remark has its own day on a page that the browser has translated", async ({ app, page }) => {
  await app.openMain();
  await app.signIn('9000000002');
  await app.openTile('Projects');
  const signature = page.getByText(/^By: .+ On: /).first();
  const former = await signature.innerText();
  await app.translate();
  await page.getByRole('button', { name: /^Raghunathan residence \(/ }).click();
  await app.press('Remarks');
  await app.press('Add remark');
  await page.getByRole('textbox', { name: 'Remarks' }).fill('The meter is in.');
  await app.press('Submit');
  await expect(page.getByText('The meter is in.')).toBeVisible();
  await page.getByLabel(/back$/i).last().click();
  await expect(page.getByRole('heading', { name: 'Remarks' })).toBeHidden();
  await page.getByLabel(/back$/i).last().click();
  await expect(page.getByText('The meter is in.')).toBeVisible();
  await expect(signature).not.toHaveText(former);
});
