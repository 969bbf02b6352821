/*
 * Runs the help desk through the whole app: the list with its filter and search, the rights behind
 * its buttons, the ticket menu, raising a complaint and assigning one. The tests open a screen as
 * staff or customer, act on visible labels and then compare the requests that were sent, often
 * down to the order of their fields. Answers set with once hold for a single request, so the same
 * press can first be refused and then succeed.
 */
import { Linking } from 'react-native';
import { ok, refused } from '#/sandbox/engine/answers';
import { openApp } from '#/testing/openApp';
import { whereItLeads } from '#/testing/whereItLeads';

/**
 * Opens the list of a single project as staff, with no filter chosen, so the first request asks
 * for open tickets.
 */
const ofProject = () => openApp({ as: 'pro', at: ['HelpDeskScreen', { projectId: 4711 }] });

test('the filter changes status and subject, and the list stays that of its project', async () => {
  const app = await ofProject();
  await app.sees('TKT-00056');
  await app.press('Filter');
  await app.choose('Subject', 'Damage to the roof');
  await app.press('Closed');
  await app.press('Apply');
  await app.sees('TKT-00052');
  await app.sees('CLOSED');

  // With the subjects failing to load, the sheet must still apply a status and keep the subject
  // chosen earlier. That is why the third request below still carries subject 3.
  app.answer('getTicketsSubjects', 'fail');
  await app.press('Filter');
  await app.press('All');
  await app.press('Apply');
  await app.sees('TKT-00056');
  await app.press('Filter');
  await app.press('Clear');
  await app.seesNot('TKT-00052');

  // JSON.stringify leaves out an undefined subject, so asked('1') stands for a request without
  // that field. Comparing strings also pins the order of the fields.
  const asked = (filter: string, subject?: string) =>
    JSON.stringify({ page: '1', filter, project_name: '', subject, project_id: '4711' });
  const sent = await app.sent('getTickets', 4);
  // In turn: the opening list, closed tickets with the subject, all tickets with the subject, and
  // the open ones again after Clear has dropped both choices.
  expect(sent.map(fields => JSON.stringify(fields))).toEqual([
    asked('1'),
    asked('0', '3'),
    asked('3', '3'),
    asked('1'),
  ]);
});

// With isFrom 1 and no project, the list spans projects and a new complaint must first be given
// one, hence the way through ProjectsListScreen.
test('from the menu it searches all tickets, a pull ends the search, and "+" asks for the project', async () => {
  const app = await openApp({ as: 'pro', at: ['HelpDeskScreen', { isFrom: 1 }] });
  await app.sees('TKT-00056');
  await app.type('Search Here', 'Kaveri');
  await app.seesNot('TKT-00056');
  await app.sees('TKT-00055');
  await app.pull();
  await app.sees('TKT-00056');
  await app.holds('Search Here', '');
  expect(await whereItLeads(() => app.press('Raise complaint'))).toEqual([
    'ProjectsListScreen',
    { isFrom: 'HelpDeskScreen' },
  ]);
  // The press lands on the title inside the card, which must open the project and not the
  // conversation.
  expect(await whereItLeads(() => app.press('Kaveri Public School'))).toEqual([
    'ProjectDashBoard',
    { PROJECT_ID: 4713, projectName: 'Kaveri Public School', isInquiry: '', isFrom: '' },
  ]);
});

// The columns are the user's kind, the permissions in the route, the server's raisecomplain and
// the expected offers. An undefined raisecomplain permits raising; a 0 removes that button alone
// and leaves Assign and Delete as they were.
test.each([
  ['staff', 'pro', undefined, undefined, ['Raise complaint', 'Assign', 'Delete']],
  ['a customer', 'customer', undefined, undefined, ['Raise complaint', 'Delete']],
  ['a reader', 'pro', { CANREAD: 1 }, undefined, []],
  ['someone who may only add', 'pro', { CANADD: 1 }, undefined, ['Raise complaint', 'Assign']],
  ['staff whom the server lets raise none', 'pro', undefined, 0, ['Assign', 'Delete']],
] as const)('what %s is offered', async (_who, as, permissions, raisecomplain, offered) => {
  // Status 7 is none of the known ones, so this also checks that chipOf falls back to PENDING.
  const app = await openApp({
    as,
    at: ['HelpDeskScreen', { projectId: 4711, permissions }],
    answers: { getTickets: ok({ raisecomplain, result: [{ ticket_id: 56, ticket_no: 'T-56', status: 7 }] }) },
  });
  await app.sees('PENDING');
  const raises = app.offers('Raise complaint') ? ['Raise complaint'] : [];
  await app.press('Menu of T-56');
  expect([...raises, ...['Assign', 'Delete'].filter(app.offers)]).toEqual(offered);
});

// The refusal is shown as an empty list, yet its raisecomplain must still reach the button.
// Otherwise a customer without tickets could not be told apart from one who may not raise any.
test.each([
  [1, true],
  [0, false],
])('where a refusal says that there is no ticket yet, raisecomplain %i counts', async (raisecomplain, offered) => {
  const app = await openApp({
    as: 'customer',
    at: ['HelpDeskScreen', { projectId: 4711 }],
    answers: { getTickets: { type: 'error', msg: 'No ticket found.', raisecomplain } },
  });
  await app.sees('No Result found');
  expect(app.offers('Raise complaint')).toBe(offered);
});

// The refused deletion must leave the card in place, since the second attempt opens the same menu
// again. After the accepted one the reloaded list is empty.
test("a ticket's menu calls, shows the site and deletes; a refused deletion is told", async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const app = await ofProject();
  await app.fromMenu('TKT-00056', 'Call');
  expect(openURL).toHaveBeenLastCalledWith('tel:9000000001');
  await app.fromMenu('TKT-00056', 'View on Map');
  expect(openURL).toHaveBeenLastCalledWith(expect.stringMatching(/=[\d.]+,[\d.]+$/));

  app.answer('deleteComplainTicket', refused('Not yours.'), { once: true });
  await app.fromMenu('TKT-00056', 'Delete');
  await app.press('Yes');
  await app.sees('Not yours.');
  await app.fromMenu('TKT-00056', 'Delete');
  await app.press('Yes');
  await app.sees('No Result found');
  expect(await app.sent('deleteComplainTicket', 2)).toEqual([{ ticket_id: '56' }, { ticket_id: '56' }]);
});

// The first Submit stops at the missing subject and sends nothing. The refused one must keep
// subject, comment and file, because the next Submit is pressed without filling in anything again.
test('a complaint needs a subject, stays while it is refused, and then stands in the list', async () => {
  const app = await openApp({ as: 'customer', at: ['HelpDeskScreen', { projectId: 4711 }] });
  await app.press('Raise complaint');
  await app.press('Submit');
  await app.sees('Please select a subject');
  await app.choose('Subject', 'Low generation');
  await app.type('Comment', 'Half of last month ');
  await app.attach('Upload Document', 'display.jpg');
  app.answer('generateTicket', refused('Too many open tickets.'), { once: true });
  await app.press('Submit');
  await app.sees('Too many open tickets.');
  await app.press('Submit');
  await app.sees('TKT-00057');
  expect(app.screens()).toEqual(['HelpDeskScreen']);

  // Skips the refused call and takes the second. The comment keeps its trailing space: it goes out
  // as typed.
  const [, accepted] = app.calls('generateTicket');
  expect(Object.entries(accepted!.fields)).toEqual([
    ['project_id', '4711'],
    ['subject_id', '1'],
    ['comment', 'Half of last month '],
  ]);
  expect(accepted!.files).toMatchObject({ file: [{ name: 'display.jpg' }] });
  expect(await app.sent('getSubjectList')).toEqual([{ random: 'st7jk' }]);
});

test('an assignment needs a co-worker and stays while it is refused', async () => {
  const app = await ofProject();
  await app.fromMenu('TKT-00056', 'Assign');
  // The second press takes the first one back, so Assign finds nobody selected and must ask for a
  // choice without sending.
  await app.press('Imran Kothawala');
  await app.press('Imran Kothawala');
  await app.press('Assign');
  await app.sees('Select a Complaint');

  await app.press('Imran Kothawala');
  app.answer('assignTicket', refused('He is on leave.'), { once: true });
  await app.press('Assign');
  await app.sees('He is on leave.');
  await app.press('Assign');
  await app.sees(/^Ticket assigned/);
  expect(app.screens()).toEqual(['HelpDeskScreen']);
  // Index 1 is the accepted request. Exactly these fields are expected, in this order.
  expect(Object.entries((await app.sent('assignTicket', 2))[1]!)).toEqual([
    ['project_id', '4711'],
    ['coworker', '205'],
    ['ticket_id', '56'],
  ]);
});
