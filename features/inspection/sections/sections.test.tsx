/*
 * Drives the inspection sections through the opened app, with prepared replies to its requests,
 * and looks at what Save sends. The helpers open a report, fill in the page and return the newest
 * save request, and the tables run the same steps over many sections. The first table covers a
 * full round trip; the later tests cover refused saves, the conversion of stored values, photos,
 * and when Save or the form is offered.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { goBack } from '#/testing/goBack';
import { type Entry, openApp } from '#/testing/openApp';

type App = Awaited<ReturnType<typeof openApp>>;
type Name = 'PvModules' | 'MMS' | 'DCDB' | 'ACDB' | 'PerformanceRatio' | 'Inverter' | 'Earthing' | 'Cables';

const SAVE = 'fetchInspectionDetailsRegistrationNumber';

/** Opens a section of a report that holds these records and no others. */
const openWith = (name: Name, records: object, more?: object) =>
  openApp({
    as: 'pro',
    at: [name, { inspectionId: 601, ...more }] as Entry,
    answers: { viewInspection: { type: 'ok', result: { is_editable: 1, ...records } } },
  });

async function saved(app: App) {
  // Counted first, so that an earlier save in the same test isn't taken for this one.
  const before = app.calls(SAVE).length;
  await app.press('Save');
  await app.sent(SAVE, before + 1);
  // The request goes out before its reply is handled. Waiting until no button is busy lets the
  // outcome reach the page before the test moves on.
  await waitFor(() => expect(screen.queryByRole('button', { busy: true })).toBeNull());
  return app.calls(SAVE).at(-1)!;
}

/**
 * The record is the second field, after `inspection_id`, whatever name the section gives it.
 */
const recordIn = async (app: App) => JSON.parse(Object.values((await saved(app)).fields)[1] as string);

const textFields = () => screen.root.findAll(({ type, props }) => String(type) === 'TextInput' && props.editable);
/**
 * Radios come before checkboxes here, whatever their order on the page; that is enough to compare
 * two openings of one section.
 */
const checkedOptions = () => ['radio', 'checkbox'].flatMap(role => screen.queryAllByRole(role, { checked: true }));
const shown = () => [
  textFields().map(({ props }) => props.value),
  checkedOptions().map(({ props }) => props.accessibilityLabel),
];

/** Takes these options wherever they are offered, and types into each field its place on the page. */
async function answerAll(options: string[]) {
  // Options go first, as a choice can bring further fields: 3 Phase adds three groups of readings,
  // which are then typed into as well.
  for (const name of options) {
    const offered = () => ['radio', 'checkbox'].flatMap(role => screen.queryAllByRole(role, { name }));
    // Queried again for each press, since a press redraws the page and may replace the elements
    // found before. The count is taken once, before the first press.
    for (const index of offered().keys()) await act(async () => void fireEvent.press(offered()[index]!));
  }
  // The first field gets '1' and the second '2', so two keys that are swapped show up in the
  // record.
  for (const index of textFields().keys())
    await act(async () => void fireEvent.changeText(textFields()[index]!, String(index + 1)));
}

// Each record as `key=value`, in its order. A "#" marks what travels as a number.
const sections: [row: string, tab: string, field: string, options: string[], record: string][] = [
  [
    'Details of Solar PV Modules Installed',
    '2',
    'pvmodule_data',
    ['OK', 'Hazy'],
    `module_broken=0 module_presence_snail=0 pv_module_iec=1 module_earting_done=0 module_protection=1 module_neat=1
     module_connector=1 module_ele=1 weather=3 module_broken_remark=2 module_presence_snail_remark=3
     pv_module_iec_remark=1 module_earting_remark=4 module_protection_remark=5 module_connector_remark=6
     module_neat_remark=7 module_ele_remark=8 note_tab2=9`,
  ],
  [
    'Details of Module Mounting Structure(MMS)',
    '3',
    'mms_data',
    ['OK'],
    `structure_material=1 stainless=1 thickness=1 structure_ins=1 structure_found=1 mms_min_height=6 mms_max_height=8
     structure_material_remark=1 stainless_remark=2 thickness_remark=3 structure_ins_remark=4 structure_found_remark=5
     mms_min_height_remark=7 mms_max_height_remark=9 note_tab3=10`,
  ],
  [
    'Details of DCDB',
    '4',
    'dcdb_data',
    ['Indoor', 'OK'],
    `dcdb_ins=0 mccb_pro=1 surge_protection=1 dcdb_mounted=1 cables_terminated=1 dcdb_ins_remark=1 mccb_pro_remark=2
     surge_protection_remark=3 dcdb_mounted_remark=4 cables_terminated_remark=5`,
  ],
  [
    'Details of ACDB',
    '5',
    'acdb_data',
    ['Outdoor', 'NOT OK', '3 Phase'],
    `acdb_ins=1 acdb_mcb=0 acdb_surge=0 acdb_installed=0 acdb_cables=0 acdb_ins_remark=1 acdb_mcb_remark=2
     acdb_surge_remark=3 acdb_installed_remark=4 acdb_cables_remark=5 acdb_phase=3 r_n=7 y_n=8 b_n=9 r_irms=10
     r_power=11 r_fre=12 r_pf=13 y_irms=14 b_irms=18 t_irms=22 y_power=15 b_power=19 t_power=23 y_fre=16 b_fre=20
     t_fre=24 y_pf=17 b_pf=21 t_pf=25 acdb_time=hour,minute`,
  ],
  [
    'Performance Ratio Of The System',
    '6',
    'performance_data',
    ['Inverter efficiency is low', 'Wrong tilt or orientation'],
    `actual_energy_gen=1 irradiance=2 module_area=3 module_efficiency=5 total_pv_modules=4 performance_ratio_sys=6
     technical_reason_1=0 technical_reason_2=2 technical_reason_3=0 technical_reason_4=0 technical_reason_5=0
     technical_reason_6=6 technical_reason_7=0 other_text=7`,
  ],
  [
    'Details of Inverter',
    '7',
    'invertertab_data',
    ['OK'],
    `month_manufacturing=#3 year_manufacturing=#2023 inverter_installation=#1 inverter_wakeup=#1 inverter_anti=#1
     inverter_builtin=#1 inverter_marketing=#1 inverter_installed=#1 inverter_cables_ter=#1 inverter_dc_dis=#1
     inverter_ter_ear=#1 year_manufacturing_remark=1 inverter_protection_remark=3 inverter_installation_remark=4
     inverter_wakeup_remark=5 inverter_anti_remark=6 inverter_builtin_remark=7 inverter_marketing_remark=8
     inverter_installed_remark=9 inverter_cables_ter_remark=10 inverter_dc_dis_remark=11 inverter_ter_ear_remark=12
     inverter_protection=2`,
  ],
  [
    'Details of Earthing Provided',
    '8',
    'earthing_data',
    ['Aluminium', 'Charcoal-Salt', 'ES', 'OK'],
    `earth_conductor=4 no_earthing=1 earthpit_constructor=0 lightning_arrester=2 lightning_arrester_2=1 la_inst=2
     builing_b_pit1_1=0 builing_b_pit2_1=0 builing_l_pit1_1=0 builing_l_pit21_1=0
     builing_b_pit1_2=0 builing_b_pit2_2=0 builing_l_pit1_2=0 builing_l_pit21_2=0
     builing_b_pit1_3=0 builing_b_pit2_3=0 builing_l_pit1_3=0 builing_l_pit21_3=0`,
  ],
  [
    'Details of Cables Used',
    '9',
    'cables_data',
    ['NOT OK', 'PVC', 'No'],
    `solar_dc_cable_uv=0 solar_dc_cable_multi=0 voltage_grade=0 ac_cable_insulation=1 string_cab_size=1
     string_ac_cab1=2 string_ac_cab2=3 is_installed=0 is_per_specification=0 note_tab9=4`,
  ],
];

/**
 * An object is reduced to its keys, so a time gives `hour,minute` whatever the hour; 3 gives `#3`
 * and '3' gives `3`.
 */
const written = (value: unknown) =>
  typeof value === 'string' ? value : typeof value === 'number' ? `#${value}` : Object.keys(value as object).join();

test.each(sections)('%s, fully answered, reopens with what was sent', async (row, tab, field, options, record) => {
  const app = await openApp({ as: 'pro', at: ['SolarRooftopInspection2', { inspectionId: 601 }] });
  await app.press(row);
  await app.sees('Save');
  await answerAll(options);
  if (tab === '5') {
    await app.type('Phase to PhaseVoltage', ''); // of three phases it isn't saved
    await app.choose('Time', 'Select');
  }
  // Settles on March 2023, which the expected record has as #3 and #2023.
  if (tab === '7') for (const name of ['Select Month-Year', 'March', '2023', 'Select']) await app.press(name);
  const answered = shown();

  const { fields } = await saved(app);
  // Comparing entries and not objects also fixes the order of the fields, and that there are no
  // others. The record's own keys are compared in the same way below.
  expect(Object.entries(fields)).toEqual([
    ['inspection_id', '601'],
    [field, expect.any(String)],
    ['tab_id', tab],
  ]);
  const entries = Object.entries(JSON.parse(fields[field] as string));
  expect(entries.map(([key, value]) => `${key}=${written(value)}`)).toEqual(record.split(/\s+/));

  // Opened afresh, the section has to show the same answers, and a second save without edits has
  // to send the same fields. A conversion on opening that doesn't match the one on saving fails
  // here.
  await goBack();
  await app.press(row);
  await app.sees('Save');
  expect(shown()).toEqual(answered);
  expect((await saved(app)).fields).toEqual(fields);
});

const acdb = { acdb_time: { hour: '9', minute: 5 } };
/**
 * Five of the six figures; each case adds the ratio that it tests.
 */
const measured = { actual_energy_gen: 1, irradiance: 1, module_area: 1, module_efficiency: 1, total_pv_modules: 1 };
/**
 * Lacks the arrester choice and the height, which the cases add or leave out.
 */
const earthed = { earth_conductor: 1, no_earthing: 3, earthpit_constructor: 0, lightning_arrester_2: 1 };

// Each case names the first message that comes up. An empty object counts as saved for Earthing
// and opens blank, whereas the empty array of Cables isn't a record, so that section opens with
// its first answers. '101%' is read as 101, and a height of one blank is refused like an empty
// one.
test.each<[Name, object, string]>([
  ['PvModules', { pvmodule_data: { pv_module_iec: '0' } }, 'Please Select any Module broken?'],
  ['MMS', { mms_data: { structure_material: 0, stainless: '1' } }, 'Please Select Structure Steel Thickness'],
  ['ACDB', { acdb_data: '' }, 'Please Select ACDB Installation'],
  ['ACDB', { acdb_data: { ...acdb, y_n: '230' } }, 'Please enter Phase Voltage'],
  ['ACDB', { acdb_data: { ...acdb, acdb_phase: 3, r_n: ' ' } }, 'Please enter R-N Phase Voltage'],
  ['ACDB', { acdb_data: { r_n: '230' } }, 'Please Select Time'],
  [
    'PerformanceRatio',
    { performance_data: { ...measured, performance_ratio_sys: '101%' } },
    "The value can't be above 100%. Recheck the data entered",
  ],
  ['Earthing', { earthing_data: {} }, 'Please Select Earth Conductor Material'],
  [
    'Earthing',
    { earthing_data: { ...earthed, lightning_arrester: '2', la_inst: ' ' } },
    'Please enter LA height from Installation',
  ],
  ['Cables', { cables_data: [] }, 'Please enter String Cable Size (mm2)'],
])('%s with %j is not saved: %s', async (name, records, problem) => {
  const app = await openWith(name, records);
  await app.press('Save');
  await app.sees(problem);
  expect(app.calls(SAVE)).toEqual([]);
});

// Just the listed keys are compared. `undefined` stands for an absent key: the stored record
// lacked it, and JSON leaves undefined values out. In DCDB a stored 2 isn't the first option and
// becomes '0'. A ratio of exactly 100 passes, and with arrester 3 the missing height isn't asked
// for and goes out as ''.
test.each<[Name, object, object]>([
  ['PvModules', {}, { module_ele: '0', weather: '4', note_tab2: '' }],
  ['DCDB', {}, { dcdb_ins: '0', cables_terminated: '0', dcdb_ins_remark: '' }],
  ['DCDB', { dcdb_data: { dcdb_ins: 1, mccb_pro: 2 } }, { dcdb_ins: '1', mccb_pro: '0', dcdb_ins_remark: undefined }],
  [
    'ACDB',
    { acdb_data: { ...acdb, acdb_mcb: 1, r_n: 230, y_irms: '4' } },
    { acdb_mcb: '1', r_n: '230', y_irms: undefined, acdb_time: { hour: 9, minute: 5 } },
  ],
  [
    'Inverter',
    { invertertab_data: { inverter_anti: '1', inverter_protection: 65 } },
    { inverter_anti: 1, inverter_wakeup: 0, inverter_protection: '65' },
  ],
  [
    'PerformanceRatio',
    {
      performance_data: {
        ...measured,
        performance_ratio_sys: 100,
        technical_reason_1: null,
        technical_reason_2: 0,
        technical_reason_3: 3,
      },
    },
    { technical_reason_1: '0', technical_reason_2: '0', technical_reason_3: '3', technical_reason_4: '0' },
  ],
  ['Earthing', { earthing_data: { ...earthed, lightning_arrester: 3 } }, { la_inst: '', builing_l_pit21_3: '' }],
])('%s with %j is saved with %j', async (name, records, expected) => {
  const record = await recordIn(await openWith(name, records));
  expect(Object.keys(expected).map(key => record[key])).toEqual(Object.values(expected));
});

test('the voltage of a single phase travels as R-N, also when it is corrected later', async () => {
  // Nothing is stored but the time, so the voltage is typed into an empty field and has to arrive
  // under `r_n`.
  const fresh = await openWith('ACDB', { acdb_data: acdb });
  await fresh.type('Phase to PhaseVoltage', '231');
  expect(await recordIn(fresh)).toMatchObject({ acdb_phase: '1', r_n: '231' });

  // Here R-N is stored and opens in both fields. The correction has to reach it, or the old '231'
  // would be sent.
  const again = await openWith('ACDB', { acdb_data: { ...acdb, r_n: '231' } });
  await again.holds('Phase to PhaseVoltage', '231');
  await again.type('Phase to PhaseVoltage', '238');
  expect(await recordIn(again)).toMatchObject({ r_n: '238' });
});

test('of the site photos only a new one is sent, and it stays when the save fails', async () => {
  const app = await openApp({ as: 'pro', at: ['Cables', { inspectionId: 601 }] });
  await app.attach('Site Image 2 (With Consumer)', 'consumer.jpg');
  // One save fails and the next doesn't: the photo has to be in the second request too, and no
  // other slot may be.
  app.answer(SAVE, 'fail', { once: true });
  await saved(app);
  await app.sees('Something went wrong');
  expect(Object.keys((await saved(app)).files)).toEqual(['site_img2']);
});

// The first two reports overwrite the `is_editable: 1` that `openWith` sets. The third case leaves
// it and passes just the right to read.
test.each([
  ['a closed report', { is_editable: 0 }, {}],
  ['a flag that is a text', { is_editable: '1' }, {}],
  ['the right to read', {}, { permissions: { CANREAD: 1 } }],
])('%s offers no save', async (_, report, params) => {
  const app = await openWith('MMS', report, params);
  // Waiting for a question shows that the form is there; otherwise the missing button could mean a
  // page that is still loading.
  await app.sees('Fastners');
  expect(app.offers('Save')).toBe(false);
});

test('a reply without the report shows no form until another try brings it', async () => {
  const app = await openApp({
    as: 'pro',
    at: ['DCDB', { inspectionId: 601 }],
    answers: { viewInspection: { type: 'ok' } },
  });
  await app.sees('Try again');
  expect(app.offers('Outdoor')).toBe(false);
  // The form depends on the result and not on the type: this reply is typed as an error but
  // carries a report, and the page opens.
  app.answer('viewInspection', { type: 'error', result: { is_editable: 1 } });
  await app.press('Try again');
  await app.sees('Save');
});
