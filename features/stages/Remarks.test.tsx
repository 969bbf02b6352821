import { store } from '#/core/store/store';
import { openApp } from '#/testing/openApp';

test('a remark is sent as typed and then stands first in the list', async () => {
  const app = await openApp({ as: 'pro', at: ['Remarks', { PROJECT_ID: 4711 }] });
  await app.sees(/gate key/i);
  await app.press('Add remark');
  await app.type('Remarks', 'Ladder is behind the house');
  await app.press('Submit');
  await app.sees('Ladder is behind the house');
  expect(store.getState().toast.message).toBeFalsy();
  expect(await app.sent('addProjectComments')).toEqual([{ project_id: '4711', comment: 'Ladder is behind the house' }]);
});

test('a refused remark stays in the sheet and the reason is shown', async () => {
  const app = await openApp({ as: 'pro', at: ['Remarks', { PROJECT_ID: 4711 }] });
  app.answer('addProjectComments', { type: 'error', msg: 'The project is closed.' });
  await app.press('Add remark');
  await app.type('Remarks', 'hello');
  await app.press('Submit');
  await app.sees('The project is closed.');
  await app.holds('Remarks', 'hello');
});

test.each([
  ['No Record found.', false],
  ['Your session has expired.', true],
])('a list refused with "%s" is empty, and tells any other reason than that', async (msg, told) => {
  const answers = { getProjectComments: { type: 'error', msg } };
  const app = await openApp({ as: 'pro', at: ['Remarks', { PROJECT_ID: 4711 }], answers });
  await app.sees('No Result found');
  expect([app.offers(msg), app.offers('Try again')]).toEqual([told, told]);
});
