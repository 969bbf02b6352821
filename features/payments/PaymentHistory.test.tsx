import { screen } from '@testing-library/react-native';
import { ok, refused } from '#/sandbox/engine/answers';
import { openApp } from '#/testing/openApp';

test('the history shows the amounts as sent and its one reply once, and leads to the plan', async () => {
  const result = { estimated_cost: 900, totalamount: '400.0', transactions: [{ transaction_id: 'T1', amount: 400 }] };
  const app = await openApp({
    as: 'customer',
    at: ['PaymentHistory', { PROJECT_ID: 4711 }],
    answers: { view_project_payments: ok({ result, page_count: 3 }) },
  });
  for (const text of ['₹ 900', '₹ 400.0', 'Amount Paid']) await app.sees(text);
  await app.scrollToEnd('T1');
  expect(await app.sent('view_project_payments')).toEqual([{ project_id: '4711' }]);
  expect(screen.getAllByText('T1')).toHaveLength(1);

  await app.press('Payments');
  expect(await app.sent('paymentReminders')).toEqual([{ project_id: '4711' }]);
});

test('a history that could not be loaded does not say that nothing is pending', async () => {
  const app = await openApp({
    as: 'pro',
    at: ['PaymentHistory', { PROJECT_ID: 4711 }],
    answers: { view_project_payments: 'fail' },
  });
  await app.sees('Try again');
  await app.seesNot('Amount Pending');
  app.answer('view_project_payments');
  await app.press('Try again');
  await app.sees('Amount Pending');
});

test.each([refused('No Record found.'), ok({ msg: 'No Record found.', result: { transactions: [] } })])(
  'no totals are made up for the answer %j',
  async view_project_payments => {
    const app = await openApp({
      as: 'pro',
      at: ['PaymentHistory', { PROJECT_ID: 4711 }],
      answers: { view_project_payments },
    });
    await app.sees(/^No Re\w+ found/);
    await app.seesNot('Amount Pending');
  },
);

test('who may only read the plan cannot change it by way of the history', async () => {
  const app = await openApp({ as: 'pro', at: ['ProjectDashBoard', { PROJECT_ID: 4715 }] });
  await screen.findByLabelText('Work Order');
  await app.press('Payment history');
  await app.press('Payments');
  await app.sees('Handover');
  expect(['Add milestone', 'Edit Handover'].filter(app.offers)).toEqual([]);
});
