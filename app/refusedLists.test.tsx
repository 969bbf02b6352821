import { waitFor } from '@testing-library/react-native';
import { refused } from '#/sandbox/engine/answers';
import { examples } from '#/testing/examples';
import { openApp } from '#/testing/openApp';

test.each([
  ['FollowUp', 'followup_listing', 'No Record found.'],
  ['TaskList', 'getTaskManagementList', 'No tasks found'],
  ['TaskList', 'getTaskManagementList', 'Record not found.'],
  ['MyRoutesList', 'routelisting', 'No route found.'],
] as const)('%s is empty only when the refusal says that there is nothing', async (at, operation, nothing) => {
  const app = await openApp({ as: 'pro', at, answers: { [operation]: refused('Your subscription has ended.') } });
  await app.sees('Your subscription has ended.');
  expect(app.offers('Try again')).toBe(true);
  app.answer(operation, refused(nothing));
  await app.press('Try again');
  await app.sees('No Result found');
});

test.each([
  ['PlantPhoto', 'projectsPlantImagesList', 'Record not found.'],
  ['Comments', 'ShowSendMessages', 'Data not found'],
  ['HelpDeskComment', 'ticketHistory', 'No Record found.'],
  ['LastActivityList', 'getLatestActivityOfProject', 'No Record found.'],
  ['AssignComplaint', 'serviceCoworkerList', 'No data'],
  ['SerialNumberScreen', 'getSerialNumberListing', 'Record not found.'],
  ['ScannedBarcodeScreen', 'getBarcodeList', 'No Record found.'],
  ['FilterTaskList', 'taskManagementTaskDropdown', 'Data not found'],
  ['CreatePalviProject', 'installerList', 'No Record found.'],
] as const)(
  '%s shows a refusal with an empty result, unless it says that there is nothing',
  async (name, operation, nothing) => {
    const answers = { [operation]: { ...refused('Not allowed.'), result: [] } };
    const app = await openApp({ as: 'pro', at: [name, examples[name]] as never, answers });
    await app.sees('Not allowed.');
    app.answer(operation, { ...refused(nothing), result: [] });
    await app.press('Try again');
    await app.seesNot('Not allowed.');
    await app.seesNot(nothing);
    expect(app.offers('Try again')).toBe(false);
  },
);

test.each([
  ['pro', 'AssignBranch', 'getAssignProjectBranchList'],
  ['admin', 'FilterEnquiryScreen', 'enquiryFilterDropdown'],
] as const)(
  'for a %s, %s asks no more once it is told that there is nothing to choose',
  async (as, name, operation) => {
    const app = await openApp({ as, at: [name, examples[name]] as never, answers: { [operation]: refused('No.') } });
    await app.sees('Try again');
    app.answer(operation, refused('No Record found.'));
    await app.press('Try again');
    await app.sent(operation, 2);
    await waitFor(() => expect([app.offers('Loading'), app.offers('Try again')]).toEqual([false, false]));
  },
);
