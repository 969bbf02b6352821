import { expect, test } from './app';

test('a work order is confirmed, a milestone is part paid, and the customer is asked for the rest', async ({
  app,
  page,
}) => {
  test.slow(); // two people sign in
  async function attach(slot: string) {
    await app.press(slot);
    const chooser = page.waitForEvent('filechooser');
    await app.press('Gallery');
    await (await chooser).setFiles('sandbox/services/pictures/card.jpg');
    await expect(page.getByRole('button', { name: 'Open card.jpg' })).toBeVisible();
  }
  async function choose(field: string, entry: string) {
    await app.press(field);
    await app.press(entry);
    await expect(page.getByRole('dialog')).toHaveCount(0); // a closing sheet still holds the keyboard
  }

  await app.openMain();
  await app.signIn('9000000002');
  await app.openScreen('ProjectDashBoard', { PROJECT_ID: 4716 });
  await page.getByRole('button', { name: /^Work Order/ }).click();
  await page.getByLabel('Advanced Received (₹)').fill('5000');
  await choose('Date', 'Today');
  await attach('Pan Card');
  await app.press('Confirm');
  await expect(page.getByText('Documents saved.')).toBeVisible();
  expect(await app.calls('Project_Docs')).toMatchObject([{ files: { attached_pan: [{ name: 'card.jpg' }] } }]);

  await page.getByRole('button', { name: /^Payments/ }).click();
  await expect(page.getByLabel('Total Amount (₹)')).toHaveValue('150000');
  await app.press('Submit');
  await app.press('Add milestone');
  await choose('Milestone', 'Installation');
  await page.getByLabel('percentage(%)').click();
  await page.keyboard.type('12.5');
  await expect(page.getByLabel('Amount(₹)', { exact: true })).toHaveValue('18750.00');
  await page.getByLabel('Received Amount(₹)', { exact: true }).fill('8000');
  await choose('Actual Receipt Date', 'Today');
  await attach('Payment Receipt');
  await app.press('Submit');
  await expect(page.getByText('Milestone saved.')).toBeVisible();
  await app.press('Installation');
  await expect(page.getByRole('img', { name: 'Receipt', exact: true }).last()).toBeVisible();

  await app.open();
  await app.press('Request Payment');
  await app.press('Request payment');
  await page.getByRole('button', { name: /^Tharakan villa \(/ }).click();
  await page.getByRole('checkbox', { name: 'Installation' }).click();
  await page.getByLabel('Add Message').fill('Rest of the installation');
  await app.press('Request Amount');
  await expect(page.getByText('Payment request sent.')).toBeVisible();

  await app.open();
  await choose('Open menu', 'Logout');
  await app.signIn('9000000004', 'Joseph Tharakan');
  await app.press('Payment Request');
  await expect(page.getByText('Rest of the installation')).toBeVisible();
  await app.press('Pay Now');
  await expect(page.getByText('₹ 10750.00')).toBeVisible();
});
