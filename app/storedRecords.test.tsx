import { act, waitFor } from '@testing-library/react-native';
import type { Operation } from '#/core/api/endpoints';
import { push } from '#/core/navigation/navigation';
import { goBack } from '#/testing/goBack';
import { openApp } from '#/testing/openApp';

type At = NonNullable<Parameters<typeof openApp>[0]>['at'];

test.each<[Operation, At, save: string, type: string]>([
  ['getworkorder', ['WorkOrder', { PROJECT_ID: 4711 }], 'Submit', 'ok'],
  ['getcustomerinfo', ['CustomerDetail', { PROJECT_ID: 4711 }], 'Submit', 'ok'],
  ['customerContactDetail', ['CustomerDetail', { PROJECT_ID: 4711 }], 'Submit', 'Ok'],
  ['leadsProposalData', ['ProposalLead', { lead_id: 401 }], 'Save', 'ok'],
  ['userProfile', 'CustomerProfile', 'Update', 'ok'],
  ['getInstallerProfile', 'CompanyDetailsScreen', 'Next', 'ok'],
])('a yes of %s without its record opens no form in %j until the record comes', async (load, at, save, type) => {
  const app = await openApp({ as: 'pro', at, answers: { [load]: { type, result: [] } } });
  await app.sees('Something went wrong');
  expect(app.offers(save)).toBe(false);
  app.answer(load);
  await app.press('Try again');
  await app.sees(save);
});

test.each<[Operation, At, change: string, section?: string]>([
  ['addexpenses', ['Expenses', { PROJECT_ID: 4711 }], 'Edit Crane', undefined],
  ['getProjectBuildingList', ['SiteSurvey', { projectId: 4711 }], 'Add building', undefined],
  ['getProjectHistorydata', ['ProjectHistory', { projectId: 4711 }], 'Edit Handover', 'Payment Details'],
])('after a failed reload of %s, %j offers no %s until it has come', async (load, at, change, section) => {
  const app = await openApp({ as: 'pro', at });
  if (section) await app.press(section);
  const offered = (is: boolean) => waitFor(() => expect(app.offers(change)).toBe(is));
  await offered(true);
  app.answer(load, 'fail', { once: true });
  await act(async () => push('Remarks', { PROJECT_ID: 4711 }));
  await goBack();
  await app.sees('Try again');
  await offered(false);
  await app.press('Try again');
  await offered(true);
});
