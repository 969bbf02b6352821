/*
 * Checks the project dashboard, from the texts of its tiles and title to the place or file that
 * each tile leads to, and the sheet that downloads invoices and DPR reports. Most dashboard tests
 * build their own tiles through openWith and press them by number. whereItLeads gives the screen
 * and parameters that a press arrives at, and undefined when it leads nowhere. Saved files are
 * read from the mocked writeDocument, whose calls are cleared before each test.
 */
import { screen, waitFor } from '@testing-library/react-native';
import type { Operation } from '#/core/api/endpoints';
import type { ScreenParams } from '#/core/navigation/screens';
import { today } from '#/core/values/dates';
import { downloadDocument, writeDocument } from '#/platform/files/documents';
import { dayAgo } from '#/sandbox/data/days';
import { ok, pdf, refused } from '#/sandbox/engine/answers';
import { openApp } from '#/testing/openApp';
import { drawOnly, whereItLeads } from '#/testing/whereItLeads';
import { arrangeLabel, titleOf } from './dashboard';

drawOnly('ProjectDashBoard', 'PaymentInvoiceBottomSheet');

// The mocked file functions are shared by the tests; without this, written() would also list files
// saved by earlier ones.
beforeEach(() => jest.clearAllMocks());

/**
 * One right that is granted is enough to open a tile. The 0 and the empty text let the tests see
 * that rights are handed on exactly as the server sent them.
 */
const permissions = { CANREAD: 1, CANADD: 0, CANEDIT: '' };

/** A dashboard whose tiles are called "#1", "#2" and so on. */
function openWith(items: (number | object)[], result = {}, params?: Partial<ScreenParams['ProjectDashBoard']>) {
  // A bare number stands for a tile with the usual name and rights. An object is spread last, so
  // its own permissions replace the usual ones: { id: 43, permissions: { CANEDIT: 1 } } keeps just
  // CANEDIT.
  const child = items
    .map(item => (typeof item === 'number' ? { id: item } : (item as { id: number })))
    .map(item => ({ name: `#${item.id}`, permissions, ...item }));
  const getProjectDashboard = ok({ result: { ...result, project_status: [{ title: 'Stages', child }] } });
  // params come after PROJECT_ID and can replace it, as the report test does with "47/1%".
  return openApp({
    as: 'pro',
    at: ['ProjectDashBoard', { PROJECT_ID: 4711, ...params }],
    answers: { getProjectDashboard },
  });
}

const written = () => jest.mocked(writeDocument).mock.calls.map(([name]) => name);

// In these cases two or three words get a line break before the last one, while a single word and
// a label of four words stay on one line. A missing name becomes an empty text.
test.each([
  ['Proposal', 'Proposal'],
  ['Work Order', 'Work\nOrder'],
  ['Shadow Analysis Report', 'Shadow Analysis\nReport'],
  ['Terms of the Order', 'Terms of the Order'],
  [null, ''],
])('the label %j', (name, label) => expect(arrangeLabel(name)).toBe(label));

// "Navrang Textiles" has 16 characters and stays whole; with " 2" it has 18 and is cut to the
// first 16, followed by dots.
test.each([
  ['Navrang Textiles', 'Navrang Textiles'],
  ['Navrang Textiles 2', 'Navrang Textiles...'],
  [null, ''],
])('the title %j', (name, title) => expect(titleOf(name)).toBe(title));

test('it marks what is done and what is locked, and loads again on each return', async () => {
  const app = await openApp({ as: 'pro', at: ['ProjectDashBoard', { PROJECT_ID: 4712, isInquiry: '902' }] });
  await app.sees('SRN - 4712');
  const stateOf = async (name: string) => (await screen.findByLabelText(name)).props.accessibilityValue.text;
  expect(await stateOf('Work Order')).toBe('done');
  expect(await stateOf('Commissioning')).toBe('locked');

  const header = (name: string) => whereItLeads(() => app.press(name));
  expect(await header('Edit lead')).toMatchObject(['CreateNewEnquiry', { isInquiry: '902', isEditLead: 1 }]);
  expect(await header('Payment history')).toEqual([
    'PaymentHistory',
    { PROJECT_ID: 4712, permissions: { CANREAD: 1, CANADD: 1, CANEDIT: 1 } },
  ]);
  // From here on the reload after a visit is refused. The message must appear while the tiles
  // loaded earlier stay in place.
  app.answer('getProjectDashboard', refused('The server is busy.'));
  expect(await header('Remarks')).toEqual(['Remarks', { PROJECT_ID: 4712 }]);
  await app.sees('The server is busy.');
  expect(await stateOf('Work Order')).toBe('done');
  // Four loads: one on opening and one after each of the three visits to another screen. The
  // number 4712 is sent as text.
  expect(await app.sent('getProjectDashboard')).toEqual(Array(4).fill({ proj_id: '4712', proposal_quick_link: '0' }));
});

// isFrom "proposal" turns proposal_quick_link from "0" to "1". An empty isInquiry counts as no
// enquiry and hides the pencil, but not the remarks.
test('the proposal view is asked for as such, and without an enquiry there is no pencil', async () => {
  const app = await openWith([11], {}, { isFrom: 'proposal', isInquiry: '' });
  expect(await app.sent('getProjectDashboard')).toEqual([{ proj_id: '4711', proposal_quick_link: '1' }]);
  expect(['Edit lead', 'Remarks'].filter(app.offers)).toEqual(['Remarks']);
});

// The pencil takes its rights from tile 43 alone, never from tile 16 beside it. If execution is
// not allowed on tile 43 the rights are emptied, and if there is no such tile they are undefined.
test.each([
  [{ id: 43 }, permissions],
  [{ id: 43, permissions: { CANEDIT: 1 }, executionAllowed: 0 }, {}],
  [{ id: 42 }, undefined],
])('beside the tile %j the pencil hands on the rights %j', async (tile, rights) => {
  const app = await openWith([{ id: 16, permissions: { CANADD: 1 } }, tile], {}, { isInquiry: 902 });
  expect(await whereItLeads(() => app.press('Edit lead'))).toEqual([
    'CreateNewEnquiry',
    { isInquiry: 902, isEditLead: 1, permissions: rights },
  ]);
});

// The route already names an enquiry, yet the rights come with the dashboard, so a failed load
// must keep the pencil away.
test('there is no pencil before its rights are known', async () => {
  const answers = { getProjectDashboard: 'fail' } as const;
  const app = await openApp({ as: 'pro', at: ['ProjectDashBoard', { PROJECT_ID: 4712, isInquiry: 902 }], answers });
  await app.sees('Try again');
  expect(['Edit lead', 'Remarks'].filter(app.offers)).toEqual(['Remarks']);
});

// Screens differ in the name under which they read the project, PROJECT_ID or projectId, and a
// wrong one would leave them without it. The two objects hold these forms, and the table says
// which tile needs which.
test('each tile opens its screen with the project under the name that it reads', async () => {
  const [upper, lower] = [
    { PROJECT_ID: 4711, permissions },
    { projectId: 4711, permissions },
  ];
  // Tile 3 leads nowhere. Tiles 42 and 43 both use enquiry 901, but one hands it on as text and
  // the other as a number.
  const targets = {
    1: ['CustomerDetail', upper],
    2: ['CustomizedReport', { proj_id: 4711, isFrom: 'projects', permissions }],
    3: undefined,
    4: ['DocumentReceived', { ...lower, from: 'ProjectDetails' }],
    5: ['Comments', lower],
    7: ['CustomerConfirmed', upper],
    8: ['SiteSurvey', lower],
    9: ['Commercial', upper],
    10: ['TandC', upper],
    11: ['Proposal', upper],
    12: ['WorkOrder', upper],
    13: ['ExecutionScreen', lower],
    14: ['Commissioning', upper],
    15: ['Expenses', upper],
    16: ['Payments', upper],
    19: ['ScheduleVisitScreen', lower],
    20: ['MaterialDispatch', upper],
    21: ['HelpDeskScreen', lower],
    22: ['ProjectInformation', lower],
    23: ['UploadDrawing', upper],
    24: ['Liasoning', upper],
    27: ['GenerationMonitoringScreen', { ...lower, isInvertorConnected: 0, from: 'ProjectDetails' }],
    29: ['ShadowAnalysisUpdated', upper],
    31: ['ProjectDetailsInspection', lower],
    32: ['SolarRooftopInspection2', { inspectionId: 12, permissions }],
    34: ['PaymentInvoiceBottomSheet', { projectId: 4711, isFrom: 'proposal', flag: 'dpr' }],
    35: ['PaymentInvoiceBottomSheet', { projectId: 4711, isFrom: 'proposal', flag: 'paymentInvoice' }],
    37: ['QMRScreen', lower],
    40: ['SolarLoan', upper],
    42: ['EnquiriesDetailScreen', { ENQUIRYId: '901', permissions }],
    43: ['CreateNewEnquiry', { isInquiry: 901, isEditLead: 1, permissions }],
    44: ['PlantPhoto', lower],
    45: ['ProjectHistory', lower],
  };
  // These values open the tiles that depend on the project's state: the confirmed work order lets
  // tile 16 reach the payments, and the inspection's id goes to tile 32.
  const result = { is_workorder_confirmed: 1, is_invertor_connected: 0, enquiry_id: 901, inspectionData: { id: 12 } };
  const app = await openWith(Object.keys(targets).map(Number), result, { isFrom: 'proposal' });
  // The tile's id is compared along with its target, so a failure names the tile concerned.
  for (const [id, target] of Object.entries(targets))
    expect([id, await whereItLeads(() => app.press(`#${id}`))]).toEqual([id, target]);
});

test('tiles of what the project does not have yet', async () => {
  const app = await openWith([16, 32, 33, 42, 43], { enquiry_id: '', inspectionData: [] });
  const tile = (id: number) => whereItLeads(() => app.press(`#${id}`));
  // Without a confirmed work order the payments tile leads to the work order instead.
  expect(await tile(16)).toEqual(['WorkOrder', { PROJECT_ID: 4711, permissions }]);
  // inspectionData is an empty list here rather than an object, which has to give an empty id and
  // not an error.
  expect(await tile(32)).toEqual(['SolarRooftopInspection2', { inspectionId: '', permissions }]);
  expect([await tile(42), await tile(43)]).toEqual([undefined, undefined]);
  await app.sees('This project has no enquiry.');
  await tile(33);
  await app.sees('Unable to open the document.');
  await app.press('OK');
});

// Access is lost in two ways: execution is not allowed although the rights are there, or none of
// the three rights is granted. 0, false and null all count as not granted.
test.each([
  { id: 12, executionAllowed: 0 },
  { id: 3, permissions: { CANREAD: 0, CANADD: false, CANEDIT: null } },
])('a tile without access says so: %j', async item => {
  const app = await openWith([item]);
  await app.press(`#${item.id}`);
  await app.sees('You are not authorized to access this section');
  await app.press('OK');
  expect(app.screens()).toEqual(['ProjectDashBoard']);
});

// The slash and the percent sign each become an underscore in the file name, so "47/1%" gives
// "47_1_", while the request still carries the id unchanged.
test.each<[number, Operation, string]>([
  [30, 'downloadShadowReport', 'Shadow_report_47_1_.pdf'],
  [36, 'generatequicksummary', 'J&K_Mirelt_report_47_1_.pdf'],
  [38, 'downloadBrevsolarPDFTab1', 'qmr_report_47_1_.pdf'],
  [39, 'downloadBrevsolarPDFTab2', 'qmr_pm_kusum_B_report_47_1_.pdf'],
  [41, 'downloadprojectreport', 'project_report_47_1_.pdf'],
])('tile %i saves its report under a plain name', async (id, operation, name) => {
  const app = await openWith([id], {}, { PROJECT_ID: '47/1%' });
  // The shadow report has to be generated before it can be downloaded, so this answer lets tile 30
  // go on to its download.
  app.answer('generateReport', ok());
  app.answer(operation, () => pdf('Report'));
  await app.press(`#${id}`);
  await waitFor(() => expect(written()).toEqual([name]));
  expect(await app.sent(operation)).toEqual([{ project_id: '47/1%' }]);
});

test('a shadow report that is not generated is not downloaded; the inspection report comes from its address', async () => {
  const download_url = 'http://files.example/inspection.pdf';
  const app = await openWith([30, 33], { inspectionData: { download_url } });
  app.answer('generateReport', refused('Lay the panels first.'));
  await app.press('#30');
  await app.sees('Lay the panels first.');
  // A refused generation ends the sequence, so an outdated or absent report is not asked for.
  expect(app.calls('downloadShadowReport')).toEqual([]);
  await app.press('#33');
  // The file is saved under the last part of its address.
  expect(downloadDocument).toHaveBeenCalledWith(download_url, 'inspection.pdf', expect.anything());
});

describe('the download sheet', () => {
  test('sends the stored invoice date for the chosen addressee', async () => {
    const app = await openApp({
      as: 'pro',
      at: ['PaymentInvoiceBottomSheet', { projectId: 4711, flag: 'paymentInvoice' }],
    });
    // The sheet starts with the date stored twelve days ago, and that date is sent without the
    // user picking one.
    await app.holds('Date', dayAgo(12));
    await app.choose('Customer', 'Download');
    await waitFor(() => expect(written()).toEqual(['ProjectInvoice_report_4711.pdf']));
    expect(await app.sent('PaymentInvoicedatesave')).toEqual([{ projectid: '4711', piselect: '2', date: dayAgo(12) }]);
  });

  // The same project has a stored invoice date, but the DPR reads a field of its own and must not
  // borrow it. The first Download therefore stops at the message, and picking a day removes it
  // before the second one.
  test('wants a date of its own for the DPR', async () => {
    const app = await openApp({ as: 'pro', at: ['PaymentInvoiceBottomSheet', { projectId: 4711, flag: 'dpr' }] });
    await app.choose('Final', 'Download');
    await app.sees('Please select a Date');
    await app.choose('Date', 'Today');
    await app.seesNot('Please select a Date');
    await app.press('Download');
    await waitFor(() => expect(written()).toEqual(['DPR_report_4711.pdf']));
    expect(await app.sent('downloadDPR')).toEqual([{ project_id: '4711', is_draft: '0', date: today() }]);
  });
});
