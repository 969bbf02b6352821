/*
 * Checks both sides of the link between customer and installer: the customer finds an installer by
 * refer code, connects and disconnects, and staff see their connected customers. Refusals and
 * failures are mixed in to show that the connection changes on accepted answers alone.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Linking, TextInput } from 'react-native';
import { ok, refused } from '#/sandbox/engine/answers';
import { openApp } from '#/testing/openApp';

const CONNECTED = 'You are connected with this installer.';

test('the customer is connected only between an accepted "Connect" and an accepted "Disconnect"', async () => {
  const app = await openApp({ as: 'customer', at: 'FindInstaller' });
  // Blanks alone send nothing, an unknown code is refused, and the last one succeeds. It is sent
  // with its trailing space, since trimming serves just the check for blanks.
  for (const code of ['  ', 'NONE', 'SUNV-7 ']) {
    await app.type('Installer refer code', code);
    await app.press('Find Installer');
    if (code === 'NONE') await app.sees('No installer has this refer code.');
  }
  await app.sees('Sunvale Rooftop Energy');
  expect(await app.sent('findInstaller')).toEqual([{ ref_code: 'NONE' }, { ref_code: 'SUNV-7 ' }]);

  app.answer('connectInstaller', refused('Not now.'), { once: true });
  await app.press('Connect');
  await app.sees('Not now.');
  await app.seesNot(CONNECTED);
  await app.press('Connect');
  await app.sees(CONNECTED);

  // A failed disconnect must leave the message standing, so that the next press disconnects again
  // instead of connecting.
  app.answer('disconnectInstaller', 'fail', { once: true });
  await app.press('Disconnect');
  await app.sees('Something went wrong');
  await app.sees(CONNECTED);
  await app.press('Disconnect');
  await app.seesNot(CONNECTED);
  expect(await app.sent('connectInstaller', 2)).toEqual([{ installer_id: '7' }, { installer_id: '7' }]);
});

test('Return sends nothing more while a code is being looked up', async () => {
  const app = await openApp({ as: 'customer', at: 'FindInstaller' });
  jest.mocked(TextInput.prototype.measureInWindow).mockImplementation(measured => measured(0, 0, 0, 0));
  await app.type('Installer refer code', 'SUNV-7');
  const field = screen.getByLabelText('Installer refer code');
  // Both events fire before the first request can be answered, so the second must be stopped by
  // the mark that find sets synchronously.
  await act(() => Promise.all([fireEvent(field, 'submitEditing'), fireEvent(field, 'submitEditing')]));
  await app.sees('Sunvale Rooftop Energy');
  expect(await app.sent('findInstaller')).toEqual([{ ref_code: 'SUNV-7' }]);
});

test('connected customers come by tens and can be mailed and called, but not at a "-"', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const asha = { customer_name: 'Asha', customer_email: 'asha@home.example', connected_date: '02-05-2026' };
  const ravi = { customer_name: 'Ravi', customer_email: '-', customer_mobile: '9000000077', connected_date: 'Today' };
  // Page 1 holds Asha, who has no number, and page 2 Ravi, whose mail is "-". A page_count of 2
  // lets scrolling fetch the second page. Neither press on a dash may add to the two opened links.
  const app = await openApp({
    as: 'pro',
    at: { main: 'ConnectedCustomer' },
    answers: { customersConnected: ({ fields }) => ok({ result: [fields.page === '1' ? asha : ravi], page_count: 2 }) },
  });
  await app.press('-');
  await app.press('asha@home.example');
  await app.scrollToEnd('Asha');
  await app.press('9000000077');
  await app.press('-');
  expect(openURL.mock.calls).toEqual([['mailto:asha@home.example'], ['tel:9000000077']]);
  expect(await app.sent('customersConnected', 2)).toEqual([
    { page: '1', length: '10' },
    { page: '2', length: '10' },
  ]);
});
