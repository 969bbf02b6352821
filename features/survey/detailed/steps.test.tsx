import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { navigationRef, push } from '#/core/navigation/navigation';
import type { ScreenParams } from '#/core/navigation/screens';
import { ok, refused } from '#/sandbox/engine/answers';
import { drawStroke } from '#/testing/drawStroke';
import { goBack } from '#/testing/goBack';
import { openApp } from '#/testing/openApp';
import { type App, photosSent, reaches } from '#/testing/surveyor';
import { handleOtherMeterAccuracyType } from './billStep';

const garage = { projectId: 4711, buildingId: 2 };
const thisYear = String(new Date().getFullYear());
const steps = [
  'SiteSurveyStep1Customer',
  'SiteSurveyStep2Roof',
  'SiteSurveyStep3Electric',
  'SiteSurveyStep4BillAndTariff',
] as const;

const saves = (app: App) => app.backend.sent('siteSurveyStep').filter(({ action }) => action === 'ADD_PROJECT_SURVEY');
const names = (fields: object | undefined) => Object.keys(fields!).join(' ');
const flip = (label: string) => act(async () => void fireEvent(screen.getByLabelText(label), 'valueChange', true));

async function next(app: App, to: string) {
  await app.press(to === 'SiteSurveySummary' && app.offers('Submit') ? 'Submit' : 'Next');
  await reaches(app, to);
  if (to !== 'SiteSurveySummary') await screen.findByLabelText('Notes');
}

async function pickAddressIn(app: App, state: string) {
  await app.press('Pick the address on the map');
  const picker = navigationRef.getCurrentRoute()!.params as Extract<
    ScreenParams['PickLocation'],
    { onGoBack: unknown }
  >;
  const place = {
    formattedAddress: 'Hill Road',
    state,
    latitude: 27.7,
    longitude: 85.3,
    userLat: 27.6,
    userLong: null,
  };
  await act(async () => picker.onGoBack({ ...place, locationFlag: 'manual' }));
  await goBack();
}

test('the four steps save in turn, and open again with what was saved', async () => {
  const app = await openApp({
    as: 'pro',
    at: {
      stack: [
        ['SiteSurvey', { projectId: 4711 }],
        [steps[0], garage],
      ],
    },
  });
  await app.type('Building Name', 'Workshop');
  await next(app, steps[1]);

  await app.press('Maybe (validation required)');
  await app.press('Additional Site Details');
  for (const typed of ['.5', '1.25', '1.255']) await app.type('Height of Front Leg', typed);
  await app.type('Distance of AC Earthing', '14');
  await app.press('m');
  await next(app, steps[2]);

  await app.press('Voltage Level Phase');
  await app.type('Phase-N', '230');
  await flip('Diesel Genset');
  await app.choose('Diesel Genset', 'Diesel Genset');
  await app.type('Hours/Day', '2');
  await app.type('kva', '7.5');
  await flip('Is MCB Required on Solar Meter Side?');
  await app.choose('26-50', '6');
  await next(app, steps[3]);

  await app.choose('Meter Type', '1-,2-wire');
  await app.choose('kVA', 'Bi-monthly');
  await app.choose('Year of Nov', '2022');
  await app.choose('Year of Dec', thisYear);
  await app.type('Power Cons', '310');
  await next(app, 'SiteSurveySummary');
  await app.holds('Building', 'Workshop');
  expect(app.screens()).toEqual(['SiteSurvey', 'SiteSurveySummary']);

  const first = saves(app);
  const [customer, roof, electric, bill] = first;
  expect(names(customer)).toBe(
    'proj_id submit surveyer_name building_name contact_name designation mobile landline email_id address1 country pincode ' +
      'state_id district_id taluka_id notes1 survey_step location_flag site_lat site_log user_lat user_log action building_id',
  );
  expect(customer).toMatchObject({
    country: 'India',
    state_id: '4',
    site_lat: expect.stringMatching(/^22\./),
    site_log: expect.stringMatching(/^71\./),
    user_lat: '0.0',
  });
  expect(Object.keys(roof!)).toHaveLength(39);
  expect(roof).toMatchObject({
    survey_step: '2',
    roof_strenght: '2',
    height_of_front_leg: '1.25',
    is_height_of_front_leg: '2002',
    distance_of_ac_earthing: '14',
    is_distance_of_ac_earthing: '2001',
    is_height_of_rear_leg: '',
    place_of_inverter: '2',
  });
  expect(electric).toMatchObject({
    voltage_pahse_level: '1ph.',
    reading_details:
      '{"ReadingDetails":[{"r_phase":"","r_phase_ry":"","r_phase_rn":"230","b_phase":"","b_phase_bn":"","b_phase_rb":"","y_phase":"","y_phase_yb":"","y_phase_yn":""}]}',
    genset_details: '{"GensetDetails":[{},{"kva":"7.5","hours":"2"}]}',
    inverter_details: '',
    mcb_load: '0',
    mcb_solar: '1',
    approx_power_consumed: '50',
    working_day_week: '6',
  });
  expect(names(bill)).toMatch(
    /^proj_id building_id action survey_step billing_cycle .* sanctioned_load( \w+){26} common_meter survey_capacity is_snaction$/,
  );
  expect(bill).toMatchObject({ meter_type: '3', customer_type: '3001', billing_cycle: '1', is_snaction: '1' });
  expect(bill!.month_details).toContain(
    `{"month":"Dec","year":"${thisYear}","power_consume":"310","bill_amount":""}]}`,
  );

  await app.press('Finish');
  await app.choose('Workshop', 'Detailed Site Survey');
  await app.holds('Building Name', 'Workshop');
  for (const to of [...steps.slice(1), 'SiteSurveySummary']) await next(app, to);
  expect(saves(app).slice(4)).toEqual(first);
});

test('the first step checks its fields, and an address in a state that is not listed clears the former state', async () => {
  const app = await openApp({ as: 'pro', at: [steps[0], garage] });
  await app.type('Building Name', ' ');
  await app.type('Mobile Number', '90000');
  await app.press('Additional Information');
  await app.type('Whatsapp Number', '9-0');
  await app.press('Next');
  for (const error of [
    'Please enter the Building name',
    'Enter valid 10-digit Mobile Number',
    'Enter Valid Phone Number',
  ])
    await app.sees(error);
  expect(saves(app)).toEqual([]);

  await app.type('Building Name', 'Garage');
  await app.type('Mobile Number', '9000000001');
  await app.type('Whatsapp Number', '');
  await pickAddressIn(app, 'Bagmati');
  app.answer('siteSurveyStep', refused('Locked.'));
  await app.press('Next');
  await app.sees('Locked.');
  expect(saves(app)).toMatchObject([
    {
      address1: 'Hill Road',
      state_id: '',
      district_id: '',
      pincode: '',
      site_lat: '27.7',
      site_log: '85.3',
      user_lat: '27.6',
      user_log: '0.0',
    },
  ]);
});

test('without the list of states an address keeps the stored state, and one in another state is not saved', async () => {
  const app = await openApp({ as: 'pro', at: [steps[0], garage], answers: { states: 'fail' } });
  await app.press('Additional Information');
  await pickAddressIn(app, 'Gujarat');
  await next(app, steps[1]);
  expect(saves(app)).toMatchObject([{ address1: 'Hill Road', state_id: '4' }]);

  await goBack();
  await pickAddressIn(app, 'Assam');
  await app.press('Next');
  await app.sees('Select State');
  expect(saves(app)).toHaveLength(1);
});

test('photos go up after the save, each until it is accepted, and the next step waits for them', async () => {
  const app = await openApp({ as: 'pro', at: [steps[1], { ...garage, buildingId: 1 }] });
  await app.press('Site Information');
  await app.attach('Place for Battery', 'battery.jpg');
  await app.attach('Place for Inverter', 'wall.jpg');
  await app.press('Drawing');
  await drawStroke();
  await app.press('Save');
  await reaches(app, steps[1]);
  app.answer('siteSurveyStep', 'fail', { once: true });
  await app.press('Next');
  await app.sees('Somthing went wrong');
  expect(photosSent(app)).toEqual([]);

  app.answer('uploadSurvayImage', refused('No.'), { once: true });
  await app.press('Next');
  await app.sent('uploadSurvayImage', 3);
  expect(app.screens()).toEqual([steps[1]]);
  await next(app, steps[2]);
  await goBack();
  await app.press('Next');
  await reaches(app, steps[2]);
  expect((await app.sent('uploadSurvayImage')).map(fields => Object.values(fields).join())).toEqual([
    '4711,place_inverter,1,102',
    '4711,place_battery,1,102',
    '4711,site_drawing,1,102',
    '4711,place_inverter,1,102',
  ]);
});

test("a refusal of the third step is told in the server's words", async () => {
  const app = await openApp({ as: 'pro', at: [steps[2], garage] });
  await screen.findByLabelText('Notes');
  app.answer('siteSurveyStep', refused('Locked.'));
  await app.press('Next');
  await app.sees('Locked.');
});

test('a refused load gives an empty step, which names each unanswered question and can be saved', async () => {
  const app = await openApp({
    as: 'pro',
    at: [steps[1], garage],
    answers: { siteSurveyStep: ({ fields }) => (fields.submit ? ok() : refused('Nothing saved.')) },
  });
  await app.holds('Overall', '0');
  const answer = (question: string, text: string) =>
    act(async () => void fireEvent.press(within(screen.getByLabelText(question)).getByText(text)));
  for (const [said, question, text] of [
    ['select roof strength', 'Roof Strength', 'No'],
    ['Select roof type', 'Type of Roof', 'Ground'],
    ['Select Road to site', 'Road to site', 'Yes'],
    ['Select Ladder to roof', 'Ladder to roof', 'No'],
  ] as const) {
    await app.press('Next');
    await app.sees(said);
    await answer(question, text);
  }
  await next(app, steps[2]);
  for (let taps = 0; taps < 4; taps++) await app.press('Voltage Level Phase');
  await next(app, steps[3]);
  await app.press('Submit');
  await app.sees('Select Billing Cycle');

  const [roof, electric, bill] = saves(app);
  expect(roof).toMatchObject({
    roof_strenght: '3',
    roof_type: '4',
    road_to_site: '1',
    ladder_to_roof: '0',
    is_overall: '',
  });
  expect(electric).toMatchObject({ mcb_load: '0', working_day_week: '1', voltage_pahse_level: '3ph.' });
  expect(JSON.parse(String(electric!.reading_details)).ReadingDetails).toHaveLength(3);
  expect(bill).toBeUndefined();
});

test('a reader passes through without saving, and nobody saves a step that failed to load', async () => {
  const app = await openApp({
    as: 'pro',
    at: [steps[0], { ...garage, permissions: { CANREAD: 1, CANADD: 0, CANEDIT: 0 } }],
  });
  expect((await screen.findByLabelText('Building Name')).props.editable).toBe(false);
  for (const to of [...steps.slice(1), 'SiteSurveySummary']) await next(app, to);
  expect(saves(app)).toEqual([]);

  app.answer('siteSurveyStep', 'fail');
  await act(async () => push(steps[2], garage));
  await app.sees('Try again');
  expect(app.offers('Next')).toBe(false);
});

test.each([
  ['class 0.5s', true],
  ['none', true],
  ['-1', false],
  ['1234', false],
  ['0.1234', false],
])('"%s" as another accuracy class is taken: %s', (text, taken) => {
  expect(handleOtherMeterAccuracyType(text, '')).toBe(taken ? text : undefined);
});
