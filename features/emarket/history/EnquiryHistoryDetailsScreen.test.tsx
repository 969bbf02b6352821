import { screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { openApp } from '#/testing/openApp';

const openTimeline = (result?: object) =>
  openApp({
    as: 'customer',
    at: ['EnquiryDetailsScreen', { enquiryID: 'ENQ-7301' }],
    answers: result && { marketPlaceEnquiryDetails: { type: 'ok', result } },
  });

const openURL = jest.spyOn(Linking, 'openURL');
beforeEach(() => openURL.mockReset().mockResolvedValue(true));

const cards = (expanded: boolean) =>
  screen.queryAllByRole('button', { expanded }).map(({ props }) => props.accessibilityLabel);

test('a delivered order has every card with the first one open, its drivers and its papers', async () => {
  const app = await openTimeline();
  await app.sees('EID:7301');
  expect(cards(true)).toEqual(['Enquiry']);
  expect(cards(false).join(', ')).toBe(
    'Proforma Invoice, PI Approve, Order Confirm, Dispatch, Delivery Contact, Payment Receive, Delivered, ' +
      'filesSection, ewayFlag, Invoice, LR, FTR, Warranty, Insurance',
  );
  await app.choose('Delivery Contact', 'Call');
  await app.choose('Warranty', 'Warranty Card');
  expect(openURL.mock.calls).toEqual([
    ['tel:9000000072'],
    [expect.stringMatching(/^http.*Warranty%20Card%207301\.pdf$/)],
  ]);
});

test('a flag of 0 hides its card, one of "0" shows it, and only a number is a sell price', async () => {
  const pi_detail_list = [{ quantity_detail: 'NOS' }, { quantity_detail: '1250.50' }];
  const app = await openTimeline({ enquiry_detail_flag: 0, pi_detail_flag: '0', pi_detail: { pi_detail_list } });
  await app.press('Proforma Invoice');
  await app.sees('₹ 1250.50');
  await app.sees('-');
  await app.seesNot(/NOS/);
  expect([app.offers('Enquiry'), app.offers('Open proforma invoice')]).toEqual([false, false]);
});

test.each([
  ['Empty', 'Invalid document object.'],
  ['On the device', 'Unable to open the document.'],
  ['Open receipt 1', 'Invalid document URL.'],
])('"%s" opens nothing and says "%s"', async (name, text) => {
  const list = [
    { title: 'Empty', documentUrl: '' },
    { title: 'On the device', documentUrl: 'file:///data/secret.pdf' },
  ];
  const app = await openTimeline({
    files_flag: 1,
    files: { list },
    payment_receive_detail_flag: 1,
    payment_receive: { list: [{ amount: 5 }] },
  });
  await app.press('filesSection');
  await app.choose('Payment Receive', name);
  await app.sees(text);
  await app.press('OK');
  expect(openURL).not.toHaveBeenCalled();
});
