import { screen } from '@testing-library/react-native';
import { t } from '#/core/i18n/translate';
import { store } from '#/core/store/store';
import { dayAgo } from '#/sandbox/data/days';
import { lineOf, siteIn } from '#/sandbox/services/geo/addresses';
import { dayOfNextMonth, pickDay } from '#/testing/calendarDays';
import { drawStroke } from '#/testing/drawStroke';
import { filesIn } from '#/testing/fileSlots';
import { finger } from '#/testing/finger';
import { goBack } from '#/testing/goBack';
import { openApp } from '#/testing/openApp';
import { difference, gedaValues, utilisation } from './qmr/geda';

const below = ['Remarks', { PROJECT_ID: 4711 }] as const;
const openReports = (projectId: number, how: Partial<Parameters<typeof openApp>[0]> = {}) =>
  openApp({ as: 'pro', at: { stack: [[...below], ['QMRScreen', { projectId }]] }, ...how });

const profile = 'User Profile';
const installation = 'Details of Solar Photovoltaic Water Pumping System Installed';
const kusum = 'QMR-PM KUSUM-B';

test('a report goes out in its order, with the address from the map, both signatures and the stamps', async () => {
  const app = await openReports(4719);
  await app.press(installation);
  await app.holds('Sr no.', '2026071');
  await pickDay(app, 'Servicing Period From Date', 1);
  await pickDay(app, 'Servicing Period To Date', 2);
  await pickDay(app, 'Date of this report', 3);
  await app.press(profile);
  await app.press('Pick the address on the map');
  const site = siteIn('Sundarvel', 3);
  await finger.moveMap({ ...site, latitudeDelta: 0.005, longitudeDelta: 0.005 });
  await app.press('Confirm Location');
  await app.press('Technical Details');
  await app.type('System Capacity, kW', '4.2');
  await app.press('No');
  await app.press('Generation Reading of Grid Connected System on the Date of the Report');
  await pickDay(app, 'Present quarter reading Date', 4);
  await app.type('Present quarter reading (kWh)', '1630'); // the last of the two: the inverter's
  await app.type('Technician Name', 'Arjun Deshmane');
  await pickDay(app, 'Date', 5);
  for (const title of ['Consumer Signature', 'Technician Signature']) {
    await app.press(title);
    await drawStroke();
    await app.press('Save');
  }
  await app.attach('Consumer Rubber Stamp', 'stamp.jpg', 'seal.jpg');
  await app.press('Submit');
  await app.sees('Report saved.');
  expect(app.screens()).toEqual(['Remarks']);

  const [call] = app.calls('saveGedaData');
  expect(Object.entries(call!.fields)).toEqual([
    ['project_id', '4719'],
    ['at_place', 'Sundarvel'],
    ['of_capacity', '4.4'],
    ['sr_no', '2026071'],
    ['date_of_commissioning', dayAgo(99)],
    ['service_period_from', dayOfNextMonth(1)],
    ['service_period_to', dayOfNextMonth(2)],
    ['date_of_report', dayOfNextMonth(3)],
    ['consumer_name', 'Meera Raghunathan'],
    ['consumer_no', '27010045518'],
    ['consumer_address', lineOf(site)],
    ['system_capacity', '4.2'],
    ['rating', '5'],
    ['dust_cleaning_spv_panel', ''],
    ['interconnection_of_module', ''],
    ['fuse_of_distribution_box', ''],
    ['problems_faced', ''],
    ['diagnosis_details', ''],
    ['system_satisfaction', ''],
    ['satisfaction_no_reason', ''],
    ['last_quarter_reading', dayAgo(87)],
    ['present_quarter_reading', dayOfNextMonth(4)],
    ['meter_last_quarter', '212'],
    ['meter_present_quarter', ''],
    ['inverter_last_quarter', '215'],
    ['inverter_present_quarter', '1630'],
    ['name_consumer', ''],
    ['name_technician', 'Arjun Deshmane'],
    ['date', dayOfNextMonth(5)],
  ]);
  expect(
    Object.entries(call!.files).map(([name, files]) => [name, ...files.map(file => file.name.replace(/\d+/, '#'))]),
  ).toEqual([
    ['consumer_signature', 'E_signature_consumer_signature_#.png'],
    ['technician_signature', 'E_signature_technician_signature_#.png'],
    ['rubber_stamp', 'stamp.jpg', 'seal.jpg'],
  ]);
});

test('what is stored is shown and its files are not sent again; a refusal keeps everything', async () => {
  const app = await openReports(4713, { answers: { saveGedaData: { type: 'error', msg: 'The quarter is closed.' } } });
  expect(screen.getByRole('radio', { name: 'No' })).toBeChecked();
  await app.sees('Consumer Signature');
  expect(screen.getAllByLabelText(/^(signature-\w+|Open School stamp.+2)\.png$/)).toHaveLength(3);
  await app.press('Yes');
  await app.press('Submit');
  await app.sees('The quarter is closed.');
  expect(app.calls('saveGedaData')).toMatchObject([
    { fields: { system_satisfaction: 'true', name_consumer: 'Nirmala Dsouza' } },
  ]);
  expect(app.calls('saveGedaData').flatMap(filesIn)).toEqual([]);
  expect(screen.getByRole('radio', { name: 'Yes' })).toBeChecked();
});

test('without an answer there is no form to save; a project without a report starts an empty one', async () => {
  const app = await openReports(4712, { answers: { getGedaData: 'fail' } });
  await app.sees('Something went wrong');
  expect(app.offers('Submit')).toBe(false);
  app.answer('getGedaData');
  await app.press('Try again');
  await app.sees('There is no report for this project yet.');
  await app.press('Submit');
  const [{ project_id, ...others }] = (await app.sent('saveGedaData')) as [Record<string, string>];
  expect(project_id).toBe('4712');
  expect(new Set(Object.values(others))).toEqual(new Set(['']));
});

test('a report keeps its entries behind the other tab, and Back asks about them', async () => {
  const app = await openReports(4713);
  await app.type('Consumer Name', 'Farida Qamar');
  await app.press(kusum);
  await app.press('QMR GEDA');
  await app.holds('Consumer Name', 'Farida Qamar');
  expect(await app.sent('getGedaData')).toHaveLength(1);

  await goBack();
  await app.press('Stay');
  await app.holds('Consumer Name', 'Farida Qamar');
  await goBack();
  await app.press('Leave');
  expect(app.screens()).toEqual(['Remarks']);
});

test('a submitted report gives way to the other one while that holds unsaved work', async () => {
  const app = await openReports(4714);
  await app.press(kusum);
  await app.type('Remarks', 'Pump house is locked');
  await app.press('QMR GEDA');
  await app.type('Consumer Name', 'Ganpat Deolikar');
  await app.press('Submit');
  await app.sees('Report saved.');
  expect(app.screens()).toEqual(['Remarks', 'QMRScreen']);
  await app.holds('Remarks', 'Pump house is locked');

  await app.press('Submit');
  await app.sent('saveKusumData');
  await app.press('QMR GEDA');
  await app.holds('Consumer Name', 'Ganpat Deolikar');
  await goBack(); // nothing is unsaved
  expect(app.screens()).toEqual(['Remarks']);
});

test('the first save of a pump report ends the notice that there is none', async () => {
  const app = await openReports(4712);
  await app.press(kusum);
  await app.type('Remarks', 'Pump house is locked');
  await app.sees('There is no report for this project yet.');
  await app.press('Submit');
  await app.seesNot('There is no report for this project yet.');
  await app.holds('Remarks', 'Pump house is locked');
});

test('a pump report keeps its make, refuses a number that is too short, and stays open once saved', async () => {
  const app = await openReports(4714);
  await app.press(kusum);
  await app.press(installation);
  await app.holds('Date of Installation', dayAgo(290));
  await app.holds('Servicing Period From Date', dayAgo(178));
  await app.holds('Servicing Period To Date', dayAgo(87));
  await app.press('Technical Details');
  await app.holds('Make', 'Tejomay PV');
  await app.press('Beneficiary Profile');
  await app.type('Mobile Number', '90000-0014');
  await app.press('Beneficiary Profile'); // folds it, and the error opens it again
  await app.press('Submit');
  await app.sees('Enter valid 10-digit Mobile Number');
  expect(app.calls('saveKusumData')).toEqual([]);
  await app.press('Contacts');
  await app.type('Search Here', '9000000011');
  await app.press('Asha Raval');
  await app.press('Consumer Signature');
  await drawStroke();
  await app.press('Save');
  await app.press('Submit');
  await app.sent('saveKusumData');
  const [call] = app.calls('saveKusumData');
  expect(Object.keys(call!.fields).join()).toBe(
    'project_id,date_of_installation,date_of_inspection,serving_period_from,serving_period_to,beneficiary_name,beneficiary_address,' +
      'beneficiary_mobile_no,beneficiary_application_no,module_capacity,module_serial_number,module_make,ac_submersible_pump_make,' +
      'ac_submersible_pump_serial_number,correct_inclination_orientation,cleaning_of_dust,interconnection_of_modules,' +
      'fuse_of_charge_controller,difficulties_in_operation,diagnosis_details,date_on_which_system_was_last_attended,remarks',
  );
  expect(call).toMatchObject({
    fields: {
      date_of_installation: dayAgo(290),
      date_of_inspection: dayAgo(85),
      serving_period_from: dayAgo(178),
      serving_period_to: dayAgo(87),
      beneficiary_mobile_no: '9000000011',
      module_make: '3',
      correct_inclination_orientation: 'true',
      cleaning_of_dust: '',
    },
    files: { beneficiary_signature: [{ type: 'image/png' }] },
  });

  await app.holds('Mobile Number', '9000000011');
  expect(store.getState().toast.message).toBeNull(); // neither a word of success nor the former error
  await goBack(); // nothing is unsaved
  expect(app.screens()).toEqual(['Remarks']);
});

test.each([
  ['18,240', '26915.5', '8675.5', '15.72'],
  ['300', '200', '-100', '-0.18'],
  ['', '26915', undefined, undefined],
  ['212', 'off', undefined, undefined],
])('the readings %p and %p give %p kWh and a utilisation of %p %%', (last, present, kWh, percent) => {
  const values = gedaValues({
    system_capacity: 25,
    last_quarter_reading: '30-06-2026',
    present_quarter_reading: '30-09-2026',
  });
  expect([difference(last, present), utilisation(kWh, values)]).toEqual([kWh, percent]);
  expect(utilisation('100', { ...values, system_capacity: '' })).toBeUndefined();
});

test.each([
  [true, 'true'],
  ['true', 'true'],
  [1, 'true'],
  ['1', 'true'],
  [false, 'false'],
  ['0', ''],
  [null, ''],
])('the stored answer %p opens as %p', (system_satisfaction, answer) =>
  expect(gedaValues({ system_satisfaction }).system_satisfaction).toBe(answer),
);

test('someone who may only read can neither type nor submit, in either report', async () => {
  const app = await openApp({ as: 'pro', at: ['QMRScreen', { projectId: 4719, permissions: { CANREAD: 1 } }] });
  expect(await screen.findByLabelText('Technician Name')).toHaveProp('editable', false);
  expect(app.offers('Submit')).toBe(false);
  await app.press(kusum);
  await app.sees(t('quarterlyInspection'));
  expect(app.offers('Submit')).toBe(false);
});
