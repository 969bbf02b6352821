import { refused } from '#/sandbox/engine/answers';
import { openApp } from '#/testing/openApp';

test.each([
  ['FollowUp', 'followup_listing', 'No Record found.'],
  ['TaskList', 'getTaskManagementList', 'No tasks found'],
  ['MyRoutesList', 'routelisting', 'No route found.'],
] as const)('%s is empty only when the refusal says that there is nothing', async (at, operation, nothing) => {
  const app = await openApp({ as: 'pro', at, answers: { [operation]: refused('Your subscription has ended.') } });
  await app.sees('Your subscription has ended.');
  expect(app.offers('Try again')).toBe(true);
  app.answer(operation, refused(nothing));
  await app.press('Try again');
  await app.sees('No Result found');
});
