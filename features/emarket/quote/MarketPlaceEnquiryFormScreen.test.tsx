import { act, fireEvent, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { store } from '#/core/store/store';
import { OTP } from '#/sandbox/answers/account/accountAnswers';
import { openApp } from '#/testing/openApp';

jest.useFakeTimers();

const SUBMIT = 'submitMarketPlaceEnquiryForm';
const VERIFY = 'marketPlaceOtpVerificationDuringEnquiry';
const productData = '[{"category_id":1,"product_id":101,"quantity":10,"quantity_detail":"NOS"}]';

const openForm = (as: 'guest' | 'customer', answers = {}) =>
  openApp({
    as,
    answers,
    at: { stack: ['DrawerContainer', ['MarketPlaceEnquiryFormScreen', { categoryId: 1, productData }]] },
  });

type App = Awaited<ReturnType<typeof openForm>>;

async function fillDelivery(app: App) {
  await app.choose('State', 'Gujarat');
  await app.choose('City', 'Sundarvel');
  await app.press('Later');
}

async function askAsGuest(mobile: string) {
  const app = await openForm('guest');
  await app.type('Your Name', 'Kiran');
  await app.type('Mobile Number', mobile);
  await fillDelivery(app);
  await app.press('Submit');
  await app.sees('Otp Verification');
  return app;
}

// In the tree of a test, a dialog over a sheet lies inside what the dialog hides.
async function isTold(text: string | RegExp) {
  await screen.findByText(text, { includeHiddenElements: true });
  await act(async () => void fireEvent.press(screen.getByText('OK', { includeHiddenElements: true })));
}

test("a user's quote goes out in the form's order, and a refused one can be sent again", async () => {
  const app = await openForm('customer');
  await app.type('Mobile Number', '123');
  await app.press('Submit');
  await app.sees('The mobile number must have 10 digits');
  await app.sees('Please select when you need it');
  expect(AccessibilityInfo.announceForAccessibilityWithOptions).toHaveBeenLastCalledWith(
    'Please select a contact person',
    { queue: true },
  );

  await app.choose('Contact Person', 'Meera Raghunathan');
  await app.seesNot('Please select a contact person');
  await app.sees('The mobile number must have 10 digits');
  await fillDelivery(app);
  app.answer(SUBMIT, { type: 'error', msg: 'We do not deliver there.' }, { once: true });
  await app.press('Submit');
  await app.sees('We do not deliver there.');
  await app.press('Submit');
  await isTold('Form submitted successfully');

  const fields = {
    cart_items: productData,
    contact_person: '101',
    mobile: '9000000001',
    email: 'meera@home.example',
    state: '4',
    city: '401',
    time: 'Later',
    remarks: '',
  };
  expect(app.backend.sent(SUBMIT).map(Object.entries)).toEqual([fields, fields].map(Object.entries));
});

test('nothing is sent before the form has loaded', async () => {
  const app = await openForm('guest', { marketPlaceEnquiryForm: 'fail' });
  await app.sees('Try again');
  await app.press('Submit');
  app.answer('marketPlaceEnquiryForm');
  await app.press('Try again');
  await app.sees('Contact Details');
  expect(app.backend.sent(SUBMIT)).toEqual([]);
});

test('another state empties the city and its choices, also when its cities do not come', async () => {
  const app = await openForm('guest');
  await fillDelivery(app);
  app.answer('marketPlaceCityByStatId', 'fail', { once: true });
  await app.choose('State', 'Bihar');
  await app.holds('City', '');
  await app.press('City');
  await app.sees('Try again');
  await app.seesNot('Sundarvel');
  await app.press('Try again');
  await app.sees('Bihar Central');
});

describe('a guest', () => {
  test('with a new number gives the code, then name and address, and is still a guest', async () => {
    const app = await askAsGuest('9876501234');
    await app.press('Verify Now');
    await isTold('Please enter the OTP');
    await app.type('Digit 1 of 6', '12345');
    await app.press('Verify Now');
    await isTold('Please enter a valid OTP');
    await app.type('Digit 6 of 6', '0');
    await app.press('Verify Now');
    await app.sees('This OTP is not right.');
    await app.type('Digit 1 of 6', OTP);
    await app.press('Verify Now');
    await isTold(/^Your number is verified/);

    for (const [label, text, error] of [
      ['Name', '', 'Please enter your name.'],
      ['Name', 'Kiran ', 'Please enter email address'],
      ['Email', 'kiran@home', 'Please enter a valid email address'],
    ] as const) {
      await app.type(label, text);
      await app.press('Submit');
      await isTold(error);
    }
    await app.type('Email', 'kiran@home.example');
    await app.press('Submit');
    await isTold('Your details are saved.');
    await app.press('Consumer');
    expect(app.backend.sent('marketPlaceUpdateNameEmail')).toEqual([{ name: 'Kiran ', email: 'kiran@home.example' }]);
    expect([app.screens(), store.getState().user.isLoggedIn]).toEqual([['DrawerContainer'], false]);
  });

  test('verifies the number of the last accepted quote, and a known one ends there', async () => {
    const app = await askAsGuest('9876501234');
    await app.type('Digit 1 of 6', OTP);
    await app.press('Close');
    await app.type('Mobile Number', '9000000001');
    await app.press('Submit');
    await app.press('Verify Now');
    await isTold(/^Your number is verified/);
    expect(app.backend.sent(VERIFY)).toEqual([{ mobile: '9000000001', otp: OTP }]);
    await app.seesNot(/^(User Info|Otp Verification)$/);
    await app.holds('Your Name', 'Kiran');
  });

  test('is offered another code after two minutes by the clock', async () => {
    const app = await askAsGuest('9876501234');
    await app.sees('2:00');
    jest.setSystemTime(Date.now() + 120_000); // no timer runs while the app is in the background
    await act(() => jest.advanceTimersByTimeAsync(1000));
    expect(app.offers('Resend')).toBe(true);
    app.answer('marketPlaceResendOtp', { type: 'error', msg: 'Too many codes.' });
    await app.press('Resend');
    await app.sees('Too many codes.');
    expect(app.backend.sent('marketPlaceResendOtp')).toEqual([{ mobile: '9876501234' }]);
  });
});
