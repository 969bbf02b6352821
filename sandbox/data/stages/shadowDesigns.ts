import { calculateBearing, calculateCirclePath, offsetCoordinate } from '#/core/geo/geodesy';
import type { Place } from '#/platform/map/projection';
import { table } from '../../engine/table';
import { roofAt } from '../../services/geo/roofs';
import { type Project, sampleProjects } from '../projects';

type ShadowDesign = {
  projectId: number;
  /** The design as it was sent, one JSON text; empty for one that was made in 3D. */
  record: string;
  is3D: boolean;
  /** The addresses of the map's pictures. */
  pictures: string[];
};

const ROOF = 'Parent_WorkArea_1';
const TILT = 22;
const DEPTH = Math.cos((TILT * Math.PI) / 180); // of a module of one metre, seen from above
const shadowWindow = { ShadowDate: '2021-12-21', ShadowStartTime: '510', ShadowEndTime: '990' };

const entryOf = (ID: string, ShapeType: string, Height: string, outline: Place[]) => ({
  ID,
  Name: 'test',
  ShapeType,
  Height,
  Width: '10',
  ShapeLatLong: outline.map(({ latitude, longitude }) => `(${latitude}, ${longitude})`).join(''),
  ...shadowWindow,
  ShapePath: '',
});

/** Four tables of four modules in the middle of a house, between its stairs and its water tank. */
function recordFor({ id, site }: Project) {
  const roof = roofAt(site)!;
  const along = calculateBearing(roof.at(-1, 0), roof.at(1, 0));
  const corner = (right: number, up: number) => {
    const { latitude, longitude } = offsetCoordinate(offsetCoordinate(roof.at(0, 0), right, along), up, along - 90);
    return { lat: String(latitude), lng: String(longitude) };
  };
  const panel = (PanelID: string, x: number, y: number, size: number) => {
    const [right, top] = [x + 2 * size, y + DEPTH * size];
    return { PolygonID: ROOF, PanelID, posArry: [corner(x, y), corner(right, y), corner(right, top), corner(x, top)] };
  };
  const fours = [0, 1, 2, 3].map(index => ({ number: index + 1, column: index % 2, row: Math.floor(index / 2) }));
  const tables = fours.map(({ number, column, row }) => ({
    name: `${ROOF}__panel__${number}`,
    x: 4 * column - 4,
    y: (2 * DEPTH + 0.6) * row - 1.9,
  }));
  const details = {
    WorkArea: ROOF,
    PitchDistance: '0.6',
    PanelTilt: String(TILT),
    PanelDistance: '0.0',
    AzimuthAngle: ((along + 270) % 360).toFixed(2),
    WpPerPanel: '275',
    LayoutType: '2x2',
    PanelTypeHV: '1',
    TotalPanelCount: '16',
    KWP: '(4.4 KWp)',
    WorkAreaLocation: site.address,
    WorkAreaLat: String(site.latitude),
    WorkAreaLng: String(site.longitude),
    Offset: '1.0',
    pW: '2.0',
    pH: '1.0',
  };
  return JSON.stringify({
    AllShapes: [
      { ...entryOf('Shadow_1', 'circle', '1.2', calculateCirclePath(roof.tank, 1)), GetHigestLenth: 'false' },
    ],
    AllWorkArea: [{ ...entryOf(ROOF, 'polygon', '0', roof.outline), GetHigestLenth: false }],
    AllWorkAreaObjectsDetails: JSON.stringify([details]),
    SubPanelObjectCordinates: JSON.stringify(
      tables.flatMap(({ name, x, y }) =>
        fours.map(({ number, column, row }) =>
          panel(`${name}_panel_subPanel_${number}`, x + 2 * column, y + DEPTH * row, 1),
        ),
      ),
    ),
    InnerGroupObjectCordinates: JSON.stringify(tables.map(({ name, x, y }) => panel(name, x, y, 2))),
    ProjectId: String(id),
    ...shadowWindow,
    LayoutType: '2D',
  });
}

/** 4711 and 4719 have a design; that of the school, 4713, was made in 3D. */
export const shadowDesigns = table<ShadowDesign>('shadowDesigns', () => [
  ...sampleProjects()
    .filter(({ id }) => id === 4711 || id === 4719)
    .map(project => ({ projectId: project.id, record: recordFor(project), is3D: false, pictures: [] })),
  { projectId: 4713, record: '', is3D: true, pictures: [] },
]);
