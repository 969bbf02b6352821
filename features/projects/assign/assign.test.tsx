/*
 * Runs the two assignment screens against the sandbox server, from the first marked choice to the
 * request that is sent and the screen that is left in front. The branch tests cover both ways of
 * loading, with and without a present branch. The co-worker tests follow ticks through a team, a
 * tap, a submission and a second opening.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import type { Operation } from '#/core/api/endpoints';
import { push } from '#/core/navigation/navigation';
import { ok, refused } from '#/sandbox/engine/answers';
import { type Entry, openApp } from '#/testing/openApp';
import { inFront } from '#/testing/whereItLeads';

/**
 * Reads the labels of what is checked, in screen order. A person who is ticked in two stages
 * therefore appears twice.
 */
const ticked = (role: 'radio' | 'checkbox') =>
  screen.queryAllByRole(role, { checked: true }).map(({ props }) => props.accessibilityLabel);

describe('a branch', () => {
  test('is marked though its id comes as text, and another is saved; the picker below stays a picker', async () => {
    const picker: Entry = ['ProjectsListScreen', { isFrom: 'payments' }];
    const app = await openApp({
      as: 'pro',
      at: { stack: [picker, ['AssignBranch', { PROJECT_ID: 4712, branchId: 2 }]] },
    });
    await waitFor(() => expect(ticked('radio')).toEqual(['Ratankosh']));
    await app.press('Kesarkhed');
    // The refusal holds for one call, so the second Submit reaches the sandbox's own answer. The
    // chosen branch has to survive the refusal for that to work without another tap.
    app.answer('saveAssignProjectBranch', refused('The branch is closed.'), { once: true });
    await app.press('Submit');
    await app.sees('The branch is closed.');
    expect(ticked('radio')).toEqual(['Kesarkhed']);
    await app.press('Submit');
    await app.sees('Branch assigned.');
    // Comparing the whole entry shows that the list below was returned to with its isFrom intact,
    // not opened afresh.
    expect(inFront()).toEqual(picker);
    // The first request is the refused one, so the accepted one is at index 1.
    expect((await app.sent('saveAssignProjectBranch', 2))[1]).toEqual({ project_id: '4712', branch_id: '3' });
  });

  test('must be chosen for a lead that has none; then the project list opens', async () => {
    const app = await openApp({
      as: 'pro',
      at: { stack: ['MenuScreen', ['AssignBranch', { PROJECT_ID: 4813, branchId: 0 }]] },
    });
    await app.sees('Ratankosh');
    await app.press('Submit');
    await app.sees('Please select at least one branch.');
    await app.choose('Ratankosh', 'Submit');
    // No project list lies below this time, so one takes the place of the assignment screen above
    // the menu.
    await waitFor(() => expect(app.screens()).toEqual(['MenuScreen', 'ProjectsListScreen']));
    expect(await app.sent('getAssignProjectBranchList')).toEqual([{ rand: '123' }]);
    // A branchId of 0 means no branch, and the present branch must not be asked for.
    expect(app.calls('getAssignBranchList')).toEqual([]);
  });

  // The same failing list is worded by whether the project has a branch: 0 gives "data", 1 gives
  // "project list". The first row is an accepted answer whose data is null instead of a list,
  // which counts as a failure too.
  test.each<[branchId: number, Operation, ReturnType<typeof ok>, string]>([
    [0, 'getAssignProjectBranchList', ok({ data: null }), 'Failed to fetch data.'],
    [1, 'getAssignProjectBranchList', refused('No.'), 'Failed to fetch project list.'],
    [1, 'getAssignBranchList', refused('No.'), 'Failed to fetch branch data.'],
  ])('that cannot be listed is said so, and asked for again (%i, %s)', async (branchId, operation, answer, text) => {
    const at: Entry = ['AssignBranch', { PROJECT_ID: 4711, branchId }];
    const app = await openApp({ as: 'pro', at, answers: { [operation]: answer } });
    await app.sees(text);
    app.answer(operation);
    await app.press('Try again');
    await app.sees('Ratankosh');
  });
});

describe('co-workers', () => {
  const openFor = (PROJECT_ID: number) =>
    openApp({ as: 'pro', at: { stack: ['MenuScreen', ['AssignProject', { PROJECT_ID }]] } });

  // Each stage keeps its own ticks, so one tap on a person who is listed several times changes a
  // single row.
  test("a team's ticks replace the stored ones, are changed stage by stage, and are there next time", async () => {
    const app = await openFor(4711);
    await app.sees('No co-worker in this department.');
    await app.choose('Teams', 'Factories and farms');
    await waitFor(() => expect(ticked('checkbox')).toContain('Imran Kothawala'));
    await app.holds('Teams', 'Factories and farms');
    await app.press('Vikram Ilangovan'); // in the last of his stages
    await app.choose('Teams', 'Clear');
    await app.tapOutside();
    await app.holds('Teams', '');
    // Taken after the team was cleared, so the submission below also proves that clearing does not
    // untick anybody.
    const chosen = ticked('checkbox');
    await app.press('Submit');

    // 202 and 203 each stand in two entries because they are ticked in two stages. A stage with
    // nobody ticked has no entry.
    const assign_customer_ids =
      '[{"stageID":2,"coworker":"202"},{"stageID":3,"coworker":"202,203"},{"stageID":4,"coworker":"203,205"}]';
    expect(await app.sent('projectAssignBd')).toEqual([{ projects_id: '4711', assign_customer_ids }]);
    // One request in all: choosing the team asks the server, clearing it does not.
    expect(await app.sent('getTeamCustomerData')).toEqual([{ team_id: '2' }]);
    await waitFor(() => expect(app.screens()).toEqual(['MenuScreen']));
    // The id is a text this time and was a number before; the screen has to accept both.
    await act(async () => push('AssignProject', { PROJECT_ID: '4711' }));
    await waitFor(() => expect(ticked('checkbox')).toEqual(chosen));
  });

  // Nobody is stored for this project, so an empty submission would change nothing and stops at
  // the message without a request.
  test('nobody is no assignment, and a team or a submission that is refused leaves the ticks', async () => {
    const app = await openFor(4813);
    await app.press('Submit');
    await app.sees('Please select atleast one item');
    expect(app.calls('projectAssignBd')).toEqual([]);

    await app.press('Lata Verghis');
    app.answer('getTeamCustomerData', 'fail');
    await app.choose('Teams', 'Factories and farms');
    await app.sees('Something went wrong');
    // The team was tapped but its members never arrived, so the field must not name it.
    await app.holds('Teams', '');
    app.answer('projectAssignBd', refused('Lata is on leave.'));
    await app.press('Submit');
    await app.sees('Lata is on leave.');
    expect(ticked('checkbox')).toEqual(['Lata Verghis']);
  });

  // The one stored tick is removed by the tap. The list is empty then, but differs from what is
  // stored, so "[]" is sent instead of the message about choosing somebody.
  test('everybody can be taken off a project', async () => {
    const childs = [{ coworkerid: 201, coworker: 'Lata', selected: 1 }];
    const answers = { buisnessDeveloperList: ok({ result: [{ id: '1', label: 'Sales', has_child: 1, childs }] }) };
    const app = await openApp({
      as: 'pro',
      at: { stack: ['MenuScreen', ['AssignProject', { PROJECT_ID: 4711 }]] },
      answers,
    });
    await app.choose('Lata', 'Submit');
    await app.sees('Project assigned.');
    expect(await app.sent('projectAssignBd')).toEqual([{ projects_id: '4711', assign_customer_ids: '[]' }]);
  });
});
