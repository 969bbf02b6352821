import { screen, waitFor } from '@testing-library/react-native';
import { ok, refused } from '#/sandbox/engine/answers';
import { dayOfNextMonth, pickDay } from '#/testing/calendarDays';
import { openApp } from '#/testing/openApp';

type Answers = NonNullable<Parameters<typeof openApp>[0]>['answers'];

const open = (answers?: Answers) =>
  openApp({ as: 'pro', at: { stack: ['DrawerContainer', ['CustomerDetail', { PROJECT_ID: 4711 }]] }, answers });

const contact = (result: object) => ({ type: 'Ok', result: { id: 7, name: 'Asha', capacity: 3, ...result } });

test('the record goes back in its order with what was changed, and the address follows without placeholders', async () => {
  const app = await open({
    customerContactDetail: contact({ mobile: '', address: '', city: 'Sundarvel', latitude: 22.5, longitude: 71.25 }),
    getcustomerinfo: ok({
      result: {
        AllStates: [{ id: 5, text: 'Haryana' }],
        discom_id: 41,
        loan_required: '1',
        network: '7',
        micr_code: 380,
        bank_name: 'Town Bank',
      },
    }),
  });
  await app.press('Update Customer Information');
  await app.choose('Select state', 'Haryana');
  await app.type('Consumer No', 'A-12 3');
  await pickDay(app, 'Application submit date', 4);
  await pickDay(app, 'Application registration date', 9);
  await app.press('Industrial');
  await app.press('Add Bank Detail');
  await app.type('Bank Name', 'Town Ban');
  await app.type('Bank Account No.', '5501234');
  await app.type('IFSC Code', 'abc');
  await app.attach('Cancelled Cheque', 'cheque.jpg');
  await app.press('Submit');
  await waitFor(() => expect(app.screens()).toEqual(['DrawerContainer']));

  const [{ fields, files }] = app.calls('savecustomerinfo') as [ReturnType<typeof app.calls>[0]];
  expect(new URLSearchParams(fields as Record<string, string>).toString()).toBe(
    'proj_id=4711&state_id=5&discom_id=&application_no=&consumerno=A12+3&project_name=Asha&capacity_kw=3' +
      '&loan_required=1&is_enhancement=0&existing_capacity=0.0' +
      `&submbited_date=${dayOfNextMonth(4)}&registration_date=${dayOfNextMonth(9)}&account_type=0` +
      '&bank_ac_no=5501234&ac_holder_name=&ifsc_code=&micr_code=380&bank_name=Town+Ban&branch_name=&bank_address=' +
      '&mobile=&email=&pan=&category=3002&network=2',
  );
  expect(Object.keys(files)).toEqual(['cancelled_cheque_image']);
  expect((await app.sent('saveaddressinfo')).map(Object.values)).toEqual([
    ['4711', '', 'Sundarvel', '', '', '', '22.5', '71.25'],
  ]);
  expect((await app.sent('getdiscomfromstate')).map(({ state_id }) => state_id)).toEqual(['4', '5']);
});

test('a short mobile number stops the save, and a refused address is told', async () => {
  const app = await open({ saveaddressinfo: refused('No such pincode.') });
  await app.press('Add Bank Detail');
  await app.type('Mobile Number', '90000');
  await app.press('Submit');
  await waitFor(() => expect(screen.getAllByText('Enter valid 10-digit Mobile Number')).toHaveLength(2));
  expect(app.calls('savecustomerinfo')).toEqual([]);

  await app.type('Mobile Number', '9000000055');
  await app.press('Submit');
  await app.sees('No such pincode.');
  expect(app.screens()).toContain('CustomerDetail');
});

test.each(['customerContactDetail', 'getcustomerinfo'])('nothing can be saved while %s is refused', async operation => {
  const app = await open({ [operation]: refused('Not now.') });
  await app.sees('Not now.');
  expect(app.offers('Submit')).toBe(false);
});

test('the report goes to the known address at once, or to the one typed into the sheet', async () => {
  let app = await open();
  await app.sees('meera@home.example');
  await app.press('Email the report');
  expect(await app.sent('sendProjectReportToCustomer')).toEqual([{ proj_id: '4711', email: 'meera@home.example' }]);

  app = await open({ customerContactDetail: contact({ email: 'old@mail.example', sendemail: 0 }) });
  await app.sees('old@mail.example');
  await app.press('Email the report');
  await app.type('Email Id', 'abc');
  await app.press('Submit');
  await app.sees('Enter a valid email');
  await app.type('Email Id', 'new@mail.example');
  await app.press('Submit');
  expect(await app.sent('sendProjectReportToCustomer')).toEqual([{ proj_id: '4711', email: 'new@mail.example' }]);
});

test('the confirmation card joins the address as it comes', async () => {
  const app = await openApp({
    as: 'pro',
    at: ['CustomerConfirmed', { PROJECT_ID: 4711 }],
    answers: { customerContactDetail: contact({ address: 'Plot 4', city: null, state: 'Gujarat', pincode: 380001 }) },
  });
  await app.sees('Asha (3)');
  await app.sees('Plot 4, , Gujarat, , 380001');
  await app.press('Call');
  await app.sees('Phone Number is not available');
});
