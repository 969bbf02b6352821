import { expect, test } from './app';

test('a follow-up is scheduled, moved and closed, and leaves no form behind the list', async ({ app, page }) => {
  await app.openMain();
  await app.signIn('9000000002');
  await app.openFeature('Enquiry');

  const pick = async (field: string, entry: string) => {
    await app.press(field);
    await page.getByText(entry, { exact: true }).last().click();
  };
  const plan = async (day: number, slot: string) => {
    await app.press('Date');
    await app.press('Next month');
    await page.getByRole('button', { name: new RegExp(`^${day} `) }).click();
    await pick('Time Slot', slot);
  };

  await app.press('Menu of Zubin Contractor');
  await page.getByText('Follow-Up', { exact: true }).click();
  await pick('Category', 'Meeting');
  await plan(10, '08:00 AM - 10:00 AM');
  await page.getByLabel('Remarks').fill('Show the quotation.');
  await app.press('schedule');
  await expect(page.getByText('Follow-up scheduled.')).toBeVisible();

  await page.getByRole('button', { name: 'Follow-ups' }).first().click();
  await app.press('Zubin Contractor');
  await app.press('Re-Schedule');
  await expect(page.getByText('Re-schedule Follow Up')).toBeVisible();
  await app.sent('followupSettings', 3);
  await expect(page.getByLabel('Loading')).toBeHidden();
  await plan(12, '04:00 PM - 06:00 PM');
  await app.press('Re-Schedule');
  await expect(page.getByText(/^Arjun Deshmane, 12-.*, 04:00 PM - 06:00 PM$/).first()).toBeVisible();

  await app.press('Zubin Contractor');
  await app.press('Close');
  await page.getByLabel('Remarks').last().fill('Order signed.');
  await app.press('Close');
  await expect(page.getByText('Follow-up closed.')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'FollowUp' })).toBeVisible();
  await expect(page.getByText('Order signed.')).toBeVisible();

  await app.back();
  await expect(page.getByRole('heading', { name: 'Enquiries' })).toBeVisible();
});
