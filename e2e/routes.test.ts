import { expect, test } from './app';

const here = { latitude: 22.786266, longitude: 71.8847836 };

test.use({ permissions: ['geolocation'], geolocation: here, timezoneId: 'Asia/Kolkata' });

test('a route is planned through three projects, and its first stop is worked to the end', async ({ app, page }) => {
  await app.openMain();
  await app.signIn('9000000002');
  await app.openFeature('My Routes');
  await app.press('Add route');
  const projects = { 'Raghunathan residence': '4711', 'Kaveri Public School': '4713', 'Deolikar farm pump': '4714' };
  for (const name of Object.keys(projects)) await page.getByRole('checkbox', { name, exact: true }).click();
  await app.press('Select');

  for (const point of ['Start point', 'End point']) {
    await page.getByLabel(point, { exact: true }).fill('Office');
    await app.press(`${point} Address`);
    await app.press('Confirm Location');
  }

  const stops = page.getByTestId('stop');
  await expect(stops).toHaveCount(3);
  const [first, second, third] = (await stops.allInnerTexts()).map(text =>
    Object.entries(projects).find(([name]) => text.includes(name))!,
  );
  await app.press('Edit stops');
  const lifted = stops.filter({ hasText: third![0] });
  await lifted.hover();
  await page.mouse.down();
  await expect(lifted).toHaveCSS('background-color', 'rgb(241, 241, 241)');
  const top = (await stops.filter({ hasText: first![0] }).boundingBox())!;
  await page.mouse.move(top.x + top.width / 2, top.y + 5, { steps: 20 });
  await expect.poll(async () => (await lifted.boundingBox())!.y).toBeLessThan(top.y + 5);
  const askedAgain = page.waitForResponse(/directions/);
  await page.mouse.up();
  const { legs } = (await (await askedAgain).json()).routes[0] as { legs: { distance: { value: number } }[] };
  const metres = legs.map(({ distance }) => distance.value);
  await app.press('Done');

  await app.press('Show on map');
  await expect(page.getByText(`${(metres.reduce((sum, leg) => sum + leg) / 1000).toFixed(2)} km`)).toBeVisible();
  await expect(page.getByTestId(/^pin /)).toHaveCount(5);
  await expect(page.getByTestId('pin 1')).toBeInViewport();
  await app.back();

  await app.press('Create Route');
  await page.getByLabel('Route Name').fill('Monday visits');
  await app.press('Create Route');
  const [saved] = await app.sent('saveRoute');
  expect(JSON.parse(String(saved!.selected_points))).toMatchObject(
    [third, first, second].map((stop, at) => ({ projectID: stop![1], distance: String(metres[at + 1]) })),
  );

  await app.press('Monday visits');
  await app.press('Start');
  await app.press('Resume');
  await app.press('Reached');
  await app.press('Finish');
  await app.press('Complete');
  await app.press('Reason');
  await page.getByText('Work done').click();
  await page.getByLabel('Remarks').fill('Pump runs again.');
  await app.attach('Photos', 'training-roof.png');
  await app.press('Complete Route');

  await expect(page.getByRole('button', { name: `Edit ${third![0]}` })).toBeVisible();
  await expect(page.getByText('Pump runs again.')).toBeVisible();
  const [, completed] = await app.calls('completeRoute', 2);
  expect(completed!.fields).toMatchObject({ project_lead_id: third![1], start_latitude: String(here.latitude) });
  expect(completed!.files.remark_photo).toHaveLength(1);
});

test('half an hour after midnight in India, checking in and out is marked on the new day', async ({ app, page }) => {
  await page.clock.setSystemTime(new Date('2031-03-04T19:00:00Z'));
  await app.openMain();
  await app.signIn('9000000002');
  await app.choose('Quick actions', 'Attendance');
  await app.press('Check In');
  await app.sent('attendanceManagement');
  await page.clock.setSystemTime(new Date('2031-03-05T04:45:00Z'));
  await app.press('Check Out');

  const place = { latitude: '22.786266', longitude: '71.8847836', address: expect.stringContaining('Sundarvel') };
  expect(await app.sent('attendanceManagement', 2)).toEqual([
    { ...place, status: '1', datetime: expect.stringMatching(/^2031-03-05 00:3\d:\d\d$/) },
    { ...place, status: '2', datetime: expect.stringMatching(/^2031-03-05 10:1\d:\d\d$/) },
  ]);
  await expect(page.getByText(/^IN - 05-03-2031 00:3\d$/)).toBeVisible();
  await expect(page.getByText(/^OUT - 05-03-2031 10:1\d$/)).toBeVisible();
});
