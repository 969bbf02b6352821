import { screen } from '@testing-library/react-native';
import { store } from '#/core/store/store';
import { openApp } from '#/testing/openApp';

const terms = 'I agree to the Terms and Conditions';

async function fillIn(values: Partial<Record<'name' | 'email' | 'pass' | 'mobile', string>> = {}) {
  const app = await openApp({ at: { stack: ['DrawerContainer', 'SignUpScreen'] } });
  const { name, email, pass, mobile } = {
    name: "Asha D'Souza 2",
    email: 'asha@home.example',
    pass: 'sunny!',
    mobile: '+91 90000 00050',
    ...values,
  };
  await app.type('Full Name', name);
  await app.type('Email', email);
  await app.type('Password', pass);
  await app.type('Mobile Number', mobile);
  return app;
}

test('a new user signs up, confirms the address and is signed in', async () => {
  const app = await fillIn();
  await app.choose('State', 'Gujarat');
  expect(screen.getByRole('button', { name: 'Sign Up' })).toBeDisabled();
  await app.press(terms);
  await app.press('Sign Up');
  const [sent] = await app.sent('registration');
  expect(Object.entries(sent!)).toEqual([
    ['name', 'Asha DSouza '],
    ['email', 'asha@home.example'],
    ['mobile', '9000000050'],
    ['pass', 'sunny!'],
    ['state', expect.stringMatching(/^\d+$/)],
  ]);
  await app.type('Digit 1 of 6', '123456');
  await app.press('Verify Now');
  expect(store.getState().user).toMatchObject({
    isLoggedIn: true,
    user: { name: 'Asha DSouza ', state_name: 'Gujarat' },
  });
});

test('everything that is wrong is said at once, and nothing is sent', async () => {
  const app = await fillIn({ name: '  ', email: 'asha@home', pass: 'sunny', mobile: '900000005' });
  await app.press(terms);
  await app.press('Sign Up');
  for (const text of [
    'Enter valid name',
    'Please enter a valid email address',
    'Password should be 6 character long',
    'Please enter valid phone number',
  ]) {
    await app.sees(text);
  }
  expect(app.backend.sent('registration')).toEqual([]);
});

test('a refused sign-up says why and keeps what was typed', async () => {
  const app = await fillIn({ email: 'meera@home.example' });
  await app.press(terms);
  await app.press('Sign Up');
  await app.sees(/There is an account with this e-mail address/);
  await app.holds('Email', 'meera@home.example');
  expect(app.backend.sent('registration')).toEqual([expect.objectContaining({ state: '' })]);
});
