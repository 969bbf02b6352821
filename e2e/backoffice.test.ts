import { expect, test } from './app';

test('an administrator takes a new enquiry to its quotation, its invoice and the confirmed order', async ({
  app,
  page,
}) => {
  const type = (label: string, text: string) => page.getByLabel(label, { exact: true }).last().fill(text);
  const sees = (text: string) => expect(page.getByText(text, { exact: true }).last()).toBeVisible();
  const pick = async (field: string, entry: string) => {
    await app.press(field);
    await app.press(entry);
  };

  await app.openMain();
  for (const step of ['Open menu', 'Login', 'Email', 'Sales back office']) await app.press(step);
  await type('UserName', 'office');
  await type('Password', 'office123');
  await app.press('Login');
  await expect(page.getByRole('heading', { name: 'Dashboard' })).toBeVisible();

  await page.getByText('All Enquiries').click();
  await app.press('Add enquiry');
  await pick('Categories', 'Solar Module');
  await pick('Status', 'Hot');
  await pick('Product', 'Mono PERC module');
  await type('Quantity (Nos)', '12');
  await expect(page.getByLabel('kWp')).toHaveValue('6.60');
  await app.press('Customer Details');
  await pick('Buyer Name', 'Konkan Sun Systems');
  await expect(page.getByLabel('Mobile', { exact: true })).toHaveValue('9000000402');
  await app.press('Submit');

  await sees('EID 7025');
  await page.getByLabel('Search Here').fill('7025');
  await expect(page.getByText(/^EID /)).toHaveCount(1);
  await app.press('Generate Quotation');
  await app.press('Product Detail');
  await page.getByRole('radio', { name: '13,200' }).click();
  await sees('1,77,408.00');
  await app.press('Quotation Detail');
  await pick('Bank Detail', 'Ratankosh Co-operative Bank');
  await app.press('Submit');

  await app.press('Generate PI');
  await app.press('Product Detail');
  await sees('IGST (₹)');
  await sees('INR One Hundred Seventy Seven Thousand Four Hundred Eight Only');
  await app.press('Proforma Invoice Detail');
  await pick('Mode of Payment', '100% Advance');
  await app.press('Submit');

  await sees('PI Approved');
  await app.press('Konkan Sun Systems');
  await app.press('Order Confirm');
  await sees('Order Confirmed');
  await app.back();
  await expect(page.getByRole('heading', { name: 'Dashboard' })).toBeVisible();
});
