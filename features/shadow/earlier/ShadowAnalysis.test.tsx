/*
 * Drives the earlier sketch screen by its labels and by touches on the map, then checks what is
 * shown, drawn and asked of the server. The two screen tests build up state step by step, so their
 * steps can't be reordered. The table at the end calls valuesIn directly, with no screen.
 */
import { screen } from '@testing-library/react-native';
import { cornersOf, drawn, tapAll } from '#/testing/drawnOnMap';
import { finger } from '#/testing/finger';
import { at, inMetres, rectangle } from '#/testing/ground';
import { openPiece } from '#/testing/openPiece';
import { ShadowAnalysis } from './ShadowAnalysis';
import { valuesIn } from './sketch';

const open = (PROJECT_ID: number) =>
  openPiece(() => <ShadowAnalysis route={{ params: { PROJECT_ID } }} />, { as: 'pro' });

test('the stored window, tilt and pitch are shown, the sheets check their fields, and nothing more is asked', async () => {
  const app = await open(4711);
  await app.holds('Start Date', '21-12-2021');
  await app.holds('Start Time', '08:30');
  expect(drawn(/WorkArea/)).toEqual([]);
  await app.choose('AZ.', 'Skip');
  await app.holds('Panel Tilt °', '22');
  await app.press('Set');
  await app.press('Set');
  await app.sees('Suggestive Pitch Distnace 0.6 Meter');
  await app.press('Set');
  await app.press('Skip');
  await app.type('Total kWp', '4');
  await app.type('Panel Width (In Meter)', '2.5');
  await app.press('Generate Design');
  await app.sees('Panel Tilt is required');
  // Twelve fields have a message: ten end in "is required" and two read "Enter value". Two of the
  // ten have just been filled in, which leaves 8 and 2.
  expect([/is required$/, 'Enter value'].map(text => screen.getAllByText(text).length)).toEqual([8, 2]);
  expect(app.calls('refreshSunanalyzerData')).toEqual([]);
});

test('a roof is drawn, measured, closed and changed', async () => {
  const app = await open(4717);
  await screen.findByTestId('map');
  await finger.tapMap(at(0, 0));
  await app.sees('Please select draw type by tapping on the plus button.');
  await app.press('Draw');
  await tapAll(rectangle(0, 0, 10, 10));
  await app.choose('AZ.', 'Select Point');
  // Corner 3 at 0,10 and corner 2 at 10,10 give a line due east, hence 90.00°. The third tap must
  // leave that angle as it is.
  for (const corner of [3, 2, 1]) await finger.tap(`corner ${corner}`);
  await app.sees('90.00°');
  await finger.tap('midpoint 3');
  await finger.drag('midpoint 3', at(-2, 5));
  await finger.tap('corner 0');
  await app.choose('Skip', 'Close');

  await finger.tap('Parent_WorkArea_1');
  await finger.drag('handle 1', at(12, 0));
  expect(inMetres(cornersOf('Parent_WorkArea_1')).join(' ')).toBe('0,0 12,0 10,10 0,10 -2,5');
  expect(app.offers('Clear')).toBe(false);
  await app.press('Draw');
  // With a roof selected, this new corner brings up the header buttons. Clear then takes the
  // corner and the handles but keeps the roof.
  await finger.tapMap(at(30, 0));
  await app.press('Clear');
  expect(drawn(/corner|handle|WorkArea/)).toEqual(['Parent_WorkArea_1']);
});

test.each([
  ['[{"PanelTilt":"0.0","PitchDistance":""}]', ['2021-12-21', '', '', 'N/A', '0.0']],
  ['[{"PanelTilt":"0.0"},{"PanelTilt":"18","PitchDistance":"2"}]', ['2021-12-21', '', '', '18', '2']],
  ['<html>', ['', '', '', '', '']],
])('without a record, the details %s give %j', (AllWorkAreaObjectsDetails, values) => {
  // The values are compared by position, so the order of the properties in valuesIn matters here.
  expect(Object.values(valuesIn({ JsnData: '', AllWorkAreaObjectsDetails }))).toEqual(values);
});
