import { designOf } from './design';
import { defaultInputs } from './inputs';
import { emptyPlan, type Plan } from './plan';
import { planIn, recordOf } from './record';

const corners = [
  { latitude: 22.5, longitude: 71.25 },
  { latitude: 22.500100000000003, longitude: 71.25 },
  { latitude: 22.5, longitude: 71.2501 },
];
const outline = '(22.5, 71.25)(22.500100000000003, 71.25)(22.5, 71.2501)';
const posArry = '[{"lat":"22.5","lng":"71.25"}]';
const roof = 'Parent_WorkArea_7';
const designInputs = {
  pitchDistanceMeter: '1.10',
  gridDistance: '0.5',
  panelTilt: '22',
  azimuthAngle: '',
  wpPerPanel: '545',
  offset: '0',
  totalPanel: '23',
  totalKwP: '12.5',
  panelWidth: '1.9',
  panelHeight: '1.1',
  gridLayout1: '12',
  gridLayout2: '3',
  selectedGridPanelType: 'Vertical',
};
const plan: Plan = {
  workAreas: [{ id: roof, coordinates: corners, designInputs }],
  obstructionShapes: [{ id: 'Shadow_10', coordinates: corners, height: '2.50', shapeType: 'polygon' }],
  panelTables: [{ polygonId: roof, id: 'table', coordinates: corners.slice(0, 1) }],
  panelModules: [{ polygonId: roof, id: 'module', coordinates: corners.slice(0, 1) }],
  shadowWindow: { ShadowDate: '2024-03-05', ShadowStartTime: 540, ShadowEndTime: 900 },
};
const device = { devicePosition: { latitude: 23.0225, longitude: 72.5 }, siteAddress: 'Canal Road' };

test('the record has every key in its order and every number as text', () => {
  const window = '"ShadowDate":"2024-03-05","ShadowStartTime":"540","ShadowEndTime":"900"';
  const rest = `"Width":"10","ShapeLatLong":"${outline}",${window},"ShapePath":"","GetHigestLenth"`;
  const details =
    `[{"WorkArea":"${roof}","PitchDistance":"1.10","PanelTilt":"22","PanelDistance":"0.5","AzimuthAngle":"",` +
    '"WpPerPanel":"545","LayoutType":"12x3","PanelTypeHV":"2","TotalPanelCount":"23","KWP":"(12.5 KWp)",' +
    '"WorkAreaLocation":"Canal Road","WorkAreaLat":"23.0225","WorkAreaLng":"72.5","Offset":"0","pW":"1.9","pH":"1.1"}]';
  const panel = (id: string) => JSON.stringify(`[{"PolygonID":"${roof}","PanelID":"${id}","posArry":${posArry}}]`);
  expect(recordOf(plan, '42', () => defaultInputs, device)).toBe(
    `{"AllShapes":[{"ID":"Shadow_10","Name":"test","ShapeType":"polygon","Height":"2.50",${rest}:"false"}],` +
      `"AllWorkArea":[{"ID":"${roof}","Name":"test","ShapeType":"polygon","Height":"0",${rest}:false}],` +
      `"AllWorkAreaObjectsDetails":${JSON.stringify(details)},` +
      `"SubPanelObjectCordinates":${panel('module')},"InnerGroupObjectCordinates":${panel('table')},` +
      '"Tiled":"0","ProjectId":"42","SpaceBtwnPnl":"0","MapView":"satellite","HasPanelSet":"1",' +
      `"Center":${JSON.stringify('{"lat":23.0225,"lng":72.5}')},"MapZoom":"21",${window},` +
      '"PnlType":"0","PanelTypeHV":"0","WpPerPanel":"0","TotalKW":"0","TotalPanelCount":"0","PanelAngle":"0",' +
      '"TotalArea":"","ShadowArea":"0.0","ShadowFreeArea":"0.0","ConsumerNumber":"","ApplicationNumber":"",' +
      '"Lat":"23.0225","Lng":"72.5","Location":"","LayoutType":"2D"}',
  );
});

test('without a position its keys are left out, and a roof without inputs gets those of the sheets', () => {
  const surveyed = { ...emptyPlan, workAreas: [{ id: roof, coordinates: corners }] };
  const text = recordOf(surveyed, '42', () => designInputs, { siteAddress: '' });
  expect(JSON.parse(text)).toMatchObject({ Center: '{}', HasPanelSet: '0' });
  expect(text).not.toMatch(/"Lat"|"Lng"|WorkAreaLat|WorkAreaLng/);
  expect(planIn({ JsnData: text })!.workAreas[0]!.designInputs).toEqual(designInputs);
});

test('a record reads back as the plan that it was written from, and new ids follow its highest', () => {
  const JsnData = recordOf(plan, '42', () => defaultInputs, device);
  const read = planIn({ ...JSON.parse(JsnData), JsnData })!;
  expect(read).toEqual(plan);
  expect(designOf(read)).toMatchObject({ workAreaCounter: 8, shapeCounter: 11 });
});

test('what an older record lacks takes its default, and its modules belong to their work area', () => {
  const table = `${roof}__panel__4`;
  const read = planIn({
    JsnData: JSON.stringify({ AllWorkArea: [{ ID: roof, ShapeLatLong: outline }], AllShapes: null }),
    AllWorkAreaObjectsDetails: JSON.stringify([
      { WorkArea: roof, PanelTilt: 15, Offset: null, LayoutType: 'undefinedxundefined', KWP: '(undefined KWp)' },
    ]),
    SubPanelObjectCordinates: `[{"PolygonID":"${table}","PanelID":"${table}_panel_subPanel_1","posArry":${posArry}}]`,
  })!;
  expect(read.workAreas[0]!.designInputs).toEqual({ ...defaultInputs, panelTilt: '15' });
  expect(read.shadowWindow).toEqual({ ShadowDate: '2021-12-21', ShadowStartTime: 510, ShadowEndTime: 990 });
  expect(read.panelModules).toMatchObject([{ polygonId: roof, id: `${table}_panel_subPanel_1` }]);
});

test.each([
  { JsnData: '{"AllWorkArea":[' },
  { JsnData: '{}', SubPanelObjectCordinates: '<html>' },
  { JsnData: '{"AllShapes":[{"ID":"Shadow_1","ShapeLatLong":"(22.5, )"}]}' },
])('%j is no plan', data => expect(planIn(data)).toBeUndefined());

test("without a record the survey's roofs become the work areas", () => {
  const asTexts = corners.map(({ latitude, longitude }) => ({ latitude: `${latitude}`, longitude: `${longitude}` }));
  expect(planIn({ JsnData: '', lat_long_detail: [asTexts, [], null, corners] })!.workAreas).toEqual([
    { id: 'Parent_WorkArea_1', coordinates: corners },
    { id: 'Parent_WorkArea_2', coordinates: corners },
  ]);
});
