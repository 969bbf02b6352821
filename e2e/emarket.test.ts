import { OTP } from '#/sandbox/answers/account/accountAnswers';
import { expect, test } from './app';

type App = Parameters<Parameters<typeof test>[2]>[0]['app'];

async function pressAll(app: App, ...names: string[]) {
  for (const name of names) await app.press(name);
}

test('a guest fills the cart, finds it again after a restart, asks for a quote and verifies it', async ({
  app,
  page,
}) => {
  await app.openMain();
  await app.press('e-Marketplace', 'tab');
  await app.press('Search products');
  await page.getByLabel('Search Here').fill('dc cable');
  await app.press('DC Cable 6 sq mm');
  await page.getByLabel('Quantity', { exact: true }).fill('120');
  await app.press('Add to Cart');
  await expect(page.getByLabel('1 added to the cart').last()).toBeVisible();
  await app.back();
  await app.press('Go back');

  await app.press('Modules');
  await expect(page.getByRole('button', { name: 'Mono PERC 550 Wp' })).toBeVisible();
  await app.sent('marketPlaceItemFilterList');
  await app.press('Filter');
  await page.getByRole('radio', { name: 'Tejomay' }).click();
  await app.press('Apply');
  await expect(page.getByRole('button', { name: 'Mono PERC 550 Wp' })).toBeHidden();
  await app.press('TOPCon Bifacial 585 Wp');
  await page.getByLabel('kWp', { exact: true }).fill('5');
  await app.press('Add to Cart');
  await expect(page.getByLabel('2 added to the cart').last()).toBeVisible();

  await app.openMain();
  await app.press('e-Marketplace', 'tab');
  await pressAll(app, 'Cart', 'Request A Quote');
  await page.getByLabel('Your Name').fill('Kiran Solanki');
  await page.getByLabel('Mobile Number').fill('9876501234');
  await pressAll(app, 'State', 'Gujarat', 'City', 'Sundarvel');
  await page.getByRole('radio', { name: 'Immediately' }).click();
  await app.press('Submit');
  await page.getByLabel('Digit 1 of').fill(OTP);
  await pressAll(app, 'Verify Now', 'OK');
  await page.getByLabel('Name', { exact: true }).fill('Kiran Solanki');
  await page.getByLabel('Email', { exact: true }).fill('kiran@home.example');
  await pressAll(app, 'Submit', 'OK', 'Consumer');
  await expect(page.getByRole('tab', { name: 'Home', selected: true })).toBeVisible();

  const [quote] = await app.sent('submitMarketPlaceEnquiryForm');
  expect(JSON.parse(String(quote!.cart_items))).toEqual([
    { category_id: '4', product_id: '402', quantity: 120, quantity_detail: 'Meter' },
    { category_id: '1', product_id: '103', quantity: 9, quantity_detail: 'NOS' },
  ]);
});

test("a user has a cart and a history of their own, and the guest's cart is back after signing out", async ({
  app,
  page,
}) => {
  const rows = page.getByRole('button', { name: /^Quantity of/ });
  async function addAndOpenCart(product: string) {
    await app.press('e-Marketplace', 'tab');
    await pressAll(app, product, 'Add to Cart');
    await expect(page.getByText('Item added to cart').last()).toBeVisible();
    await app.press('Cart');
    await expect(rows).toHaveAccessibleName(`Quantity of ${product}`);
  }

  await app.openMain();
  await addAndOpenCart('All Black 440 Wp');
  await app.openMain();
  await app.signIn('9000000001');
  await addAndOpenCart('String Inverter 5 kW');
  await pressAll(
    app,
    'Request A Quote',
    'Contact Person',
    'Meera Raghunathan',
    'State',
    'Gujarat',
    'City',
    'Sundarvel',
  );
  await page.getByRole('radio', { name: 'Later' }).click();
  await pressAll(app, 'Submit', 'OK');

  await app.openMain();
  await app.press('e-Marketplace', 'tab');
  await app.press('Enquiry History');
  await page.getByText('EID 7413').click();
  await expect(page.getByText('Later')).toBeVisible();
  await app.back();
  await page.getByText('EID 7310').click();
  await app.press('Proforma Invoice');
  const invoice = page.context().waitForEvent('request', request => request.url().endsWith('PI-7310.pdf'));
  await app.press('Open proforma invoice');
  await invoice;

  await app.openMain();
  await pressAll(app, 'Open menu', 'Logout');
  await app.press('e-Marketplace', 'tab');
  await app.press('Cart');
  await expect(rows).toHaveAccessibleName('Quantity of All Black 440 Wp');
});
