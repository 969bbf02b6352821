import { readFileSync } from 'node:fs';
import { expect, test } from './app';

const photos = ['training-roof.png', 'stamp.png'];
const fileOf = (name: string) => `sandbox/services/pictures/${name}`;

test.use({ permissions: ['geolocation'], geolocation: { latitude: 22.786266, longitude: 71.8847836 } });

test('a report goes out with two photos, a signature and a place on the map, and comes back with them', async ({
  app,
  page,
}) => {
  await app.openMain();
  await app.signIn('9000000002');
  await app.openProject('Raghunathan residence 2', 'QMR');

  await app.press('User Profile');
  const address = page.getByLabel('Address', { exact: true });
  const former = await address.inputValue();
  await address.click(); // to type: only its button leads to the map
  await app.press('Pick the address on the map');
  await expect(page.getByRole('button', { name: 'Confirm Location' })).toBeEnabled();
  await page.mouse.move(200, 400);
  await page.mouse.down();
  await page.mouse.move(80, 300, { steps: 5 });
  await page.mouse.up();
  await app.press('Confirm Location');
  await expect(address).not.toHaveValue(former);
  const picked = await address.inputValue();

  await app.press('Consumer Signature');
  const pad = page.getByLabel('Signature', { exact: true });
  await pad.hover({ position: { x: 60, y: 150 } }); // waits until the pad has risen
  const { x, y } = (await pad.boundingBox())!;
  await page.mouse.down();
  for (const [right, down] of [
    [110, 60],
    [140, 170],
    [200, 80],
    [230, 150],
    [320, 110],
  ] as const)
    await page.mouse.move(x + right, y + down, { steps: 4 });
  await page.mouse.up();
  await app.press('Save');
  const signature = page.getByAltText(/^E_signature_consumer_signature/);
  await expect(signature).toBeVisible();

  await app.press('Consumer Rubber Stamp');
  const chooser = page.waitForEvent('filechooser');
  await app.press('Gallery');
  await (await chooser).setFiles(photos.map(fileOf));
  await expect(page.getByRole('button', { name: /^Open / })).toHaveCount(2);
  await page.getByLabel(/^Diagnosis Details/).fill('The earth cable was loose.\nTightened on site.');
  await app.press('Submit');
  await expect(page.getByText('Report saved.')).toBeVisible();
  expect(await app.sent('saveGedaData')).toMatchObject([{ consumer_address: picked }]);

  await app.press('QMR');
  await expect(signature).toBeVisible();
  for (const name of photos) {
    const photo = page.getByRole('button', { name: `Open ${name}` }).locator('img');
    const stored = await page.request.get((await photo.getAttribute('src'))!);
    expect(readFileSync(fileOf(name)).equals(await stored.body())).toBe(true);
  }
  await app.press('User Profile');
  await expect(address).toHaveValue(picked);
});
