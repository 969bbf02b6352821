import { Linking } from 'react-native';
import { call, openWebPage, showOnMap, writeMail } from '#/core/navigation/links';
import { store } from '#/core/store/store';
import { formatAmount, groupDigits } from './amounts';
import { dayFirst, formatDayAndTime, parseDay, yearFirst } from './dates';

test.each([
  ['05-03-2026', '05-03-2026', '2026-03-05'],
  ['2026-03-05', '05-03-2026', '2026-03-05'],
  ['5/3/2026', '05-03-2026', '2026-03-05'],
  ['29-02-2028 18:45', '29-02-2028', '2028-02-29'],
  ['31-02-2026', '', ''],
  ['05-13-2026', '', ''],
  ['', '', ''],
  [null, '', ''],
])('the day %s is %s, or %s', (text, day, reversed) => {
  expect(dayFirst(text)).toBe(day);
  expect(yearFirst(text)).toBe(reversed);
});

test('a time is the one on the local clock', () => {
  expect(formatDayAndTime(new Date(2026, 0, 1, 0, 5))).toBe('01-01-2026 00:05');
  expect(formatDayAndTime(parseDay('01-01-2026 00:05')!)).toBe('01-01-2026 00:05');
});

test.each([
  [0, '0.00'],
  [null, '0.00'],
  ['abc', '0.00'],
  [' 12 ', '12.00'],
  [999, '999.00'],
  [999.995, '1,000.00'],
  [1.005, '1.00'],
  [0.125, '0.13'],
  [-12345.6, '-12,345.60'],
  [-100, '-100.00'],
  ['12345678.9', '1,23,45,678.90'],
])('the amount %s reads %s', (amount, text) => expect(formatAmount(amount)).toBe(text));

test('grouping leaves decimals and small numbers as they are', () => {
  expect(['1000', '999.5', '1234567.891', '-2500'].map(groupDigits)).toEqual([
    '1,000',
    '999.5',
    '12,34,567.891',
    '-2,500',
  ]);
});

describe('links', () => {
  const opened = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const said = () => store.getState().toast.message;
  beforeEach(() => opened.mockClear());

  test.each([
    [() => call('90000 00011'), 'tel:90000 00011'],
    [() => writeMail('asha@raval.example?bcc=all@raval.example'), 'mailto:asha@raval.example%3Fbcc=all@raval.example'],
    [() => openWebPage('https://raval.example/bill.pdf'), 'https://raval.example/bill.pdf'],
    [
      () => showOnMap({ latitude: '23.02', longitude: 72.57 }),
      expect.stringMatching(/\/search\/\?api=1&query=23.02,72.57$/),
    ],
    [
      () => showOnMap('12, Station Road & Market'),
      expect.stringMatching(/query=12%2C%20Station%20Road%20%26%20Market$/),
    ],
  ])('%p opens its own kind of address', async (open, address) => {
    await open();
    expect(opened.mock.calls).toEqual([[address]]);
  });

  test.each([
    [() => call(''), 'Phone Number is not available'],
    [() => openWebPage('javascript:alert(1)'), 'This link cannot be opened.'],
    [() => openWebPage('file:///data/secret'), 'This link cannot be opened.'],
    [() => showOnMap({ latitude: 0, longitude: '' }), 'Location is not Available.'],
  ])('%p opens nothing and says so', async (open, text) => {
    await open();
    expect(opened).not.toHaveBeenCalled();
    expect(said()).toBe(text);
  });

  test('a device that cannot call says so', async () => {
    opened.mockRejectedValueOnce(new Error('no app'));
    await call('9000000011');
    expect(said()).toBe('This device cannot make calls.');
  });
});
