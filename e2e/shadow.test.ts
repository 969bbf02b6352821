import { type Place, projectionOf } from '#/platform/map/projection';
import { sampleProjects } from '#/sandbox/data/projects';
import { roofAt } from '#/sandbox/services/geo/roofs';
import { expect, test } from './app';

// The designer stands on a house of which there is neither a survey nor a design.
const project = sampleProjects().find(({ id }) => id === 4735)!;
const { latitude, longitude } = project.site;
const roof = roofAt({ latitude, longitude })!;

test.use({ permissions: ['geolocation'], geolocation: { latitude, longitude } });

test('a roof with its water tank gets its modules, is saved with pictures, comes back unchanged and is reported', async ({
  app,
  page,
}) => {
  async function open() {
    await app.press('Shadow Analysis');
    await app.press('Okay');
  }
  const map = page.getByTestId('map');
  await app.openMain();
  await app.signIn('9000000002');
  await app.openProject(project.name);
  await open();
  await expect(map.getByTestId('position')).toBeInViewport();
  await map.press('Equal');
  // The zoom has begun, and ended. The former tiles tell nothing: some may stay below the new ones.
  await expect(map.locator('img[src*="/21/"]')).not.toHaveCount(0);
  await expect(map.locator('.leaflet-zoom-anim')).toHaveCount(0);

  const { width, height } = (await map.boundingBox())!;
  const { pixelAt } = projectionOf({ latitude, longitude, zoom: 21, heading: 0 }, { x: width / 2, y: height / 2 });
  async function tap(...places: Place[]) {
    for (const place of places) await map.click({ position: pixelAt(place) });
  }
  async function setHeight(metres: string) {
    await page.getByLabel('Shape Height (In Meter)').fill(metres);
    await app.press('Set');
    await expect(page.getByRole('heading', { name: 'WorkArea' })).toBeVisible();
  }

  await app.press('Draw');
  await tap(...roof.outline, roof.outline[0]!);
  await app.press('Select Point');
  await tap(roof.outline[0]!, roof.outline[3]!);
  await app.press('Take the azimuth');
  await expect(page.getByLabel('Panel Tilt °')).toHaveValue('22');
  await app.press('Set');
  await page.getByLabel('Rows').fill('1');
  await page.getByLabel('Columns').fill('1');
  await app.press('Set');
  await expect(page.getByText(/^Suggestive Pitch Distnace 1\.\d\d Meter$/)).toBeVisible();
  await page.getByLabel('Pitch Distance (In Meter)').fill('0.5');
  await app.press('Set');

  await app.press('Draw Circle');
  await tap(roof.tank);
  const grip = page.getByTestId('radius');
  await grip.hover();
  const held = (await grip.boundingBox())!;
  await page.mouse.down();
  await page.mouse.move(held.x + held.width / 2 + 15, held.y + held.height / 2, { steps: 3 });
  await page.mouse.up();
  await setHeight('1');
  await app.press('Close');
  await app.press('Shadow');
  await app.press('Draw Point');
  await tap(...roof.stairs, roof.stairs[0]!);
  await setHeight('1');
  await app.press('Generate Design');
  await app.press('Save');

  const [first] = await app.calls('shadowAnalysisSaveProject');
  await expect(page.getByText('Design saved.')).toBeVisible();
  const record = JSON.parse(first!.fields.shadow_data as string);
  expect(record.AllShapes).toMatchObject([{ ShapeType: 'circle' }, { ShapeType: 'polygon' }]);
  expect(JSON.parse(record.SubPanelObjectCordinates).length).toBeGreaterThan(30);
  const [whole, winter, summer] = await Promise.all(
    Object.values(first!.files).map(async ([file]) => (await page.request.get(file!.url)).body()),
  );
  expect(winter!.toString('latin1', 1, 4)).toBe('PNG');
  expect([whole!.equals(winter!), summer!.equals(winter!)]).toEqual([true, false]);

  await page.getByLabel(/back/i).last().click();
  await open();
  await app.press('Save');
  const [, second] = await app.calls('shadowAnalysisSaveProject', 2);
  expect(second!.fields).toEqual(first!.fields);

  const download = page.waitForEvent('download');
  await app.press('Download the report');
  expect((await download).suggestedFilename()).toBe('Shadow_report_4735.pdf');
  await page.screenshot({ path: test.info().outputPath('design.png') });
});
