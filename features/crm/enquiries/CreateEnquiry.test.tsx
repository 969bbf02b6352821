import { act, screen } from '@testing-library/react-native';
import type { AddressRecord } from '#/core/geo/addressRecord';
import { navigationRef } from '#/core/navigation/navigation';
import { allTalukas } from '#/sandbox/data/places';
import { openApp } from '#/testing/openApp';

const openForm = (as: 'pro' | 'customer' = 'pro') => openApp({ as, at: { stack: ['MenuScreen', 'CreateEnquiry'] } });

test('all that is wrong is said at once, and nothing is sent', async () => {
  const app = await openForm();
  await app.type('Mobile Number', '900000000');
  await app.press('Additional Information');
  await app.type('Email', 'a@b');
  await app.sees('Invalid Email');
  await app.press('Create');
  for (const missing of ['your full name', 'capacity', 'city', 'state']) await app.sees(`Please enter ${missing}`);
  await app.sees('Invalid Phone number');
  await app.sees('Enter Valid Email');
  expect(app.calls('createEnquiry')).toEqual([]);

  await app.type('City', 'Nilasar');
  await app.seesNot(/Please enter (city|state)/);
  await app.press('State');
  expect(app.offers('Gujarat')).toBe(false);
});

test('a full form goes out in its order with its files, and stays when that fails', async () => {
  const app = await openForm();
  await app.type('Name', 'Asha 4Rao');
  await app.type('Mobile Number', '+91 90000-00009');
  await app.type('PV Capacity (kW)', '12.55');
  await app.type('PV Capacity (kW)', '12.555');
  await app.choose('State', 'Gujarat');
  expect(screen.getByLabelText('City')).toHaveProp('editable', false);
  await app.choose('District', 'Ratankosh');
  await app.choose('Taluka', 'Nilasar');
  await app.choose('High', 'Yes');
  await app.attach('Bank E-Statement', 'statement.jpg');
  await app.attach('Upload Visiting Card', 'card.jpg');
  await app.choose('No', 'Additional Information');
  await app.type('Email', 'asha@mail.example');
  await app.press('Pick the address on the map');
  const { onGoBack } = navigationRef.getCurrentRoute()!.params as { onGoBack: (place: Partial<AddressRecord>) => void };
  await act(async () => {
    onGoBack({ formattedAddress: 'Mill Road', latitude: 23.5, longitude: 72.25 });
    navigationRef.goBack();
  });
  await app.type('Address', '#4/2 Mill Road');
  await app.type('Monthly Bill (in ₹)', '950.');
  await app.type('Area of the Roof Top', '80');
  await app.press('m²');
  await app.choose('Source', 'Other');
  await app.type('Enter Source', 'Fair');
  await app.choose('Category', 'Commercial');
  await app.type('Remarks', 'Soon');
  app.answer('createEnquiry', 'page', { once: true });
  await app.press('Create');
  await app.sees('An unexpected error occurred');
  await app.press('Create');
  await app.sees('Enquiry Created');

  expect(app.screens()).toEqual(['MenuScreen']);
  const { fields, files } = app.calls('createEnquiry')[1]!;
  expect(Object.keys(files)).toEqual(['visiting_card', 'bank_statement']);
  expect(Object.entries(fields)).toEqual(
    Object.entries({
      s_name: 'Asha Rao',
      address: '#4/2 Mill Road',
      s_mobile: '9000000009',
      pv_capacity: '12.55',
      remark: 'Soon',
      city: '',
      monthly_bill: '950',
      rooftop_area: '80',
      area_type: '2001',
      s_mail: 'asha@mail.example',
      source: '7',
      source_other: 'Fair',
      category_id: '3003',
      project_type: '14001',
      priority: '1',
      loan_required: '0',
      latitude: '23.5',
      longitude: '72.25',
      state_id: '4',
      district_id: '402',
      taluka_id: String(allTalukas.find(({ name }) => name === 'Nilasar')!.id),
    }),
  );
});

test('another state never offers the districts of the former one', async () => {
  const app = await openForm();
  await app.choose('State', 'Gujarat');
  await app.choose('District', 'Ratankosh');
  app.answer('districts', 'fail');
  await app.choose('State', 'Assam');
  await app.holds('District', '');
  expect(app.offers('Taluka')).toBe(false);
  await app.press('District');
  await app.sees('Try again');
  expect(app.offers('Ratankosh')).toBe(false);
});

test.each([
  [{ type: 'error', msg: 'No lists today.' }, 'No lists today.'],
  [{ type: 'done', priority: [{ id: 1, name: 'Urgent' }] }, 'Urgent'],
])('the choices %j show "%s"', async (createEnquiryDropdown, text) => {
  const app = await openApp({ as: 'pro', at: 'CreateEnquiry', answers: { createEnquiryDropdown } });
  await app.sees(text);
});

test('a customer is asked for neither a priority nor loan documents', async () => {
  const app = await openForm('customer');
  await app.press('Yes');
  expect(screen.getByRole('radio', { name: 'Yes' })).toBeChecked();
  expect(['Priority', 'Bank E-Statement'].filter(app.offers)).toEqual([]);
});
