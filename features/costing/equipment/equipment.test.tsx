/*
 * Drives the app through the line editor and checks both sides of it: what the fields show, and
 * which requests go out with which values. Most tests start at the costing of a project and end
 * with its totals or with the last request. A test that needs a refusal or a failure sets that
 * answer just before the step that meets it.
 */
import { waitFor } from '@testing-library/react-native';
import type { Permissions } from '#/core/store/records';
import { refused } from '#/sandbox/engine/answers';
import { openApp } from '#/testing/openApp';

/**
 * The two differ in what they offer: HOME can add additional data, FACTORY can't, and its lines go
 * out with is_lumpsum 1.
 */
const [HOME, FACTORY] = [4711, 4712];
const NAME = 'Equipment Name/Make';

const open = (PROJECT_ID: number, permissions?: Permissions) =>
  openApp({ as: 'pro', at: ['Commercial', { PROJECT_ID, permissions }] });

test("an item is filled from the catalogue, saved after the server's question, and counts in the costing", async () => {
  const app = await open(FACTORY);
  await app.press('Add equipment');
  expect(app.offers('Add Additional Data')).toBe(false);
  await app.press('Add More');
  await app.choose('Category', 'PV Modules');
  await app.choose('Item Code', 'MOD-585');
  // The editor works this out from the capacity: 120 kW * 1000 / 585 W is 205.13, rounded to 205
  // whole pieces.
  await app.holds('Quantity', '205');
  await app.type('Quantity', '10');
  await app.choose('Add', 'Yes');
  await app.sees(/will change from 120 kW to 125.75 kW/);
  await app.press('No');
  // The first yes only led to the server's question, and the no to that one must stop the save.
  expect(app.calls('saveCommercialBreakupCategory')).toEqual([]);
  await app.choose('Add', 'Yes');
  await app.sees(/will change from/);
  await app.press('Yes');

  // The breakup is compared as text, so the order of its keys counts, and so does each number
  // being sent as a string.
  const line = (name: string) =>
    `{"eqp_name":"${name}","price":"26","units":"10","wp":"585","tax":"","discount":"",` +
    '"description":"Bifacial, glass on glass, 585 Wp","tax_type":"","hsncode":"85414300","discount_type":"",' +
    '"unit_measurement":"1","item_code":"MOD-585"}';
  const [saved] = await app.sent('saveCommercialBreakupCategory');
  const [asked] = await app.sent('showConfirmationCapacityUpdate');
  // Entries are compared as a list, which also fixes the order of the fields. The question and the
  // save order theirs differently.
  expect(Object.entries(asked!)).toEqual([
    ['project_id', '4712'],
    ['category_id', '10001'],
    ['data_breakup', line('Tejomay')],
    ['epc_type', '1'],
    ['is_lumpsum', '1'],
    ['additional_data', '0'],
    ['breakup_id', ''],
  ]);
  // eqp_name holds the id of the make here: toRequests prefers makeId in the save, and sends the
  // name Tejomay only in the question.
  expect(Object.entries(saved!)).toEqual([
    ['is_lumpsum', '1'],
    ['category_id', '10001'],
    ['project_id', '4712'],
    ['epc_type', '1'],
    ['additional_data', '0'],
    ['item_code', 'MOD-585'],
    ['breakup_id', ''],
    ['data_breakup', line('22')],
  ]);
  await app.holds('Total DC Capacity (in kWp)', '125.75');
});

test('an additional item starts with the types that its fields show, and stays when it is refused', async () => {
  const app = await open(HOME);
  await app.choose('Add equipment', 'Add Additional Data');
  await app.choose('Add', 'Yes');
  await app.sees('Category is required.');
  await app.choose('Category', 'Earthing and Protection');
  await app.choose('Item Code', 'EAR-KIT');
  await app.holds('Unit Price (in ₹)', '2400');
  await app.type('Quantity', '3');
  await app.type('Tax (%)', '18');
  await app.type('Discount', '200');
  // 3 * 2400 is 7200, less the flat 200 is 7000, and 18% tax on that adds 1260.
  await app.holds('Total Price (in ₹)', '₹8,260.00');
  app.answer('saveCommercialBreakupCategory', refused('The offer is locked.'));
  await app.choose('Add', 'Yes');
  await app.sees('The offer is locked.');
  await app.holds('Quantity', '3');
  const [saved] = await app.sent('saveCommercialBreakupCategory');
  expect(saved).toMatchObject({ is_lumpsum: '0', additional_data: '1' });
  // No type was chosen in this test. Both come from lineValues, which gives an additional item the
  // usual types when none is saved.
  expect(JSON.parse(saved!.data_breakup as string)).toMatchObject({
    eqp_name: 'Earthing kit',
    tax_type: '1',
    discount_type: '1',
  });
});

test('an item code never stands beside the details of another item or category', async () => {
  const app = await open(HOME);
  await app.choose('Add equipment', 'Add More');
  await app.choose('Category', 'PV Modules');
  await app.choose('Item Code', 'MOD-550');
  await app.holds(NAME, 'Suryakiran');
  // Without details ItemCodeField doesn't call onChange, so MOD-550 must stay together with its
  // own values.
  app.answer('getItemCodeDetail', 'fail');
  await app.choose('Item Code', 'MOD-585');
  await app.sees('Something went wrong');
  // Picking the category that is already set must not clear the item, which a real change of
  // category does.
  await app.choose('Category', 'PV Modules');
  await app.holds('Item Code', 'MOD-550');

  await app.choose('Category', 'Inverters');
  for (const label of ['Item Code', NAME, 'Quantity', 'Rating']) await app.holds(label, '');
  await app.choose('Add', 'Yes');
  await app.sees('Item Code is required.');
});

test('a saved line opens as it was saved, and goes back with its hidden values', async () => {
  const app = await open(FACTORY);
  await app.choose('Inverters', 'Edit Voltara');
  await app.holds('Item Code', 'INV-20K');
  await app.holds('Quantity', '6');
  await app.holds('Unit of Measurement', 'Nos');
  await app.type('Quantity', '7');
  await app.choose('Save', 'Yes');
  const [saved] = await app.sent('saveCommercialBreakupCategory');
  expect(saved!.breakup_id).toBe('2');
  // A plain item has no field for price, tax or tax type, so these values can only have come from
  // the saved line.
  expect(JSON.parse(saved!.data_breakup as string)).toMatchObject({
    units: '7',
    price: '96000',
    tax: '12',
    tax_type: '1',
  });
  // The saved line brings its own details, so opening and saving it must not ask the catalogue for
  // the item.
  expect(app.calls('getItemCodeDetail')).toEqual([]);
  await app.holds('Total Inverter Capacity (in kW)', '140');
});

test('a line is deleted after a question, by those who may edit', async () => {
  const app = await open(FACTORY);
  await app.choose('Inverters', 'Edit Voltara');
  await app.choose('Delete', 'Yes');
  expect(await app.sent('commercialBreakupDelete')).toEqual([{ proj_id: '4712', breakup_id: '2' }]);
  await app.holds('Total Inverter Capacity (in kW)', '0');

  const adder = await open(FACTORY, { CANREAD: 1, CANADD: 1, CANEDIT: 0 });
  await adder.choose('Inverters', 'Edit Voltara');
  // Waits until the editor is drawn. Otherwise the check for a missing Delete would also pass on a
  // screen that is still loading.
  await waitFor(() => expect(adder.offers('Save')).toBe(true));
  expect(adder.offers('Delete')).toBe(false);
});

test('the short editor fills an item in and sends nothing', async () => {
  const app = await openApp({ as: 'pro', at: ['EditEquipment', { name: 'PV Modules' }] });
  // Typed before the pick, so that a kept quantity can be told from one that itemValues worked
  // out.
  await app.type('Quantity', 'a dozen');
  await app.choose('Item Code', 'MOD-550');
  // The short editor shows the item's name, where the full one shows the make Suryakiran for the
  // same code.
  await app.holds(NAME, 'Mono PERC module');
  await app.holds('Quantity', 'a dozen');
  await app.choose('Add', 'Yes');
  expect([...app.calls('showConfirmationCapacityUpdate'), ...app.calls('saveCommercialBreakupCategory')]).toEqual([]);
});
