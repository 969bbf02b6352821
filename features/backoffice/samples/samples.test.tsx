import { screen } from '@testing-library/react-native';
import { openApp } from '#/testing/openApp';

test('the sample history filters what is typed', async () => {
  const app = await openApp({ as: 'admin', at: 'EnquiryHistory' });
  await app.press('PI Detail');
  for (const [label, typed, held] of [
    ['Buyer Name', 'Ré & Co 2', 'R  Co 2'],
    ['Mobile Number', '+91a', '91'],
    ['Contract Load', '12.', '12.'],
    ['Contract Load', '12.345', '12.'],
    ['PV Capacity', '.5', ''],
  ] as const) {
    await app.type(label, typed);
    await app.holds(label, held);
  }
});

test('each line of the sample form keeps its own entries, also folded away', async () => {
  const app = await openApp({ as: 'admin', at: 'SolarWenuAddEnquiry' });
  await app.type('Quantity(Nos.)', '4');
  await app.press('Add More');
  await app.press('Other');
  await app.choose('Product Detail', 'Product Detail');
  expect(screen.getAllByLabelText('Quantity(Nos.)').map(field => field.props.value)).toEqual(['4', '']);
  expect(screen.getAllByLabelText('Other').map(radio => radio.props.accessibilityState.checked)).toEqual([false, true]);
});
