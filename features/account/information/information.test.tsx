import { act, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { WebView } from 'react-native-webview';
import { openApp } from '#/testing/openApp';

const webView = () => screen.UNSAFE_queryByType(WebView)?.props;
const shownPage = () => webView()?.source;
const after = (milliseconds: number) => act(() => new Promise(done => setTimeout(done, milliseconds)));

test('the incentives of a state never show under the name of another', async () => {
  const app = await openApp({ at: 'FinancialIncentivesScreen', answers: { getfinancialincentives: { wait: 120 } } });
  await app.choose('State', 'Kerala');
  app.answer('getfinancialincentives', 'fail');
  await app.choose('State', 'Ladakh');
  await after(200); // the answers for the former states have come by now
  expect(shownPage()).toBeUndefined();
  await app.holds('State', 'Ladakh');

  app.answer('getfinancialincentives');
  await app.press('Try again');
  await waitFor(() => expect(shownPage().html).toContain('<h3>Ladakh</h3>'));
});

test('a text of the server runs no scripts, and its links open outside or not at all', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await openApp({ at: 'FinancialIncentivesScreen' });
  const { javaScriptEnabled, originWhitelist, onShouldStartLoadWithRequest: follow } = webView()!;
  expect([javaScriptEnabled, originWhitelist]).toEqual([false, ['*']]);
  for (const part of [{ url: 'about:blank#steps' }, { url: 'https://videos.example/7', isTopFrame: false }])
    expect(follow(part)).toBe(true);
  for (const url of ['https://state.example/apply', 'intent://pay#Intent;end', 'javascript:alert(1)'])
    await act(async () => expect(follow({ url })).toBe(false));
  expect(openURL.mock.calls).toEqual([['https://state.example/apply']]);
});

const shut = { opened: false, told: true };
test.each([
  [{ url: 'upi://pay?pa=raval@bank&am=500' }, true, { opened: true, told: false }],
  [{ url: 'upi://pay?pa=raval@bank&am=500' }, false, { opened: true, told: true }],
  [{ url: 'intent://pay#Intent;end' }, true, shut],
  [{ url: 'PhonePe://pay?pa=raval@bank&am=500' }, true, { opened: true, told: false }],
  [{ url: 'gpay://upi/pay?pa=raval@bank&am=500' }, false, { opened: true, told: true }],
  [{ url: 'file:///data/secret', isTopFrame: false, navigationType: 'click' }, true, shut],
  [{ url: 'data:text/html,', isTopFrame: false, navigationType: 'other' }, true, { opened: false, told: false }],
])('a link in a page, %j, with an app for it: %s', async (request, hasApp, outcome) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockClear();
  openURL.mockImplementation(() => (hasApp ? Promise.resolve(true) : Promise.reject(new Error('no app'))));
  await openApp({ at: ['CustomWebView', { webUrl: 'https://pay.example/7', title: 'Payment' }] });
  await act(async () => expect(webView()!.onShouldStartLoadWithRequest(request)).toBe(false));
  expect({
    opened: openURL.mock.calls.some(([url]) => url === request.url),
    told: screen.queryByText('This link cannot be opened.') !== null,
  }).toEqual(outcome);
});

test('a link for a new window loads in place, past the same filter', async () => {
  await openApp({ at: ['CustomWebView', { webUrl: 'https://pay.example/7', title: 'Payment' }] });
  expect(webView()).toMatchObject({ setSupportMultipleWindows: false });
  expect(webView()!.onOpenWindow).toBeUndefined();
  expect(webView()!.onShouldStartLoadWithRequest({ url: 'https://bank.example/help' })).toBe(true);
});

test('guests read the pages of the settings for everyone, users their own', async () => {
  const app = await openApp({ at: 'Faq' });
  await app.press('Try again'); // no settings have come yet
  await waitFor(() => expect(shownPage().uri).toMatch(/\/pages\/faq$/));

  await openApp({ as: 'customer', at: 'AboutUs', record: { about_us: 'https://installer.example/about' } });
  expect(shownPage()).toEqual({ uri: 'https://installer.example/about' });
});

test('the training page leads to the enrolment', async () => {
  const app = await openApp({
    at: 'Training',
    answers: { training: { type: 'ok', data: { description: 'Five days', web_url: 'https://school.example' } } },
  });
  await app.sees('Five days');
  await app.press('Enroll Now');
  expect(shownPage()).toEqual({ uri: 'https://school.example' });
});
