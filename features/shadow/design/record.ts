import { listOf, type ServerList } from '#/core/api/listOf';
import { asText, numberIn } from '#/core/values/conversions';
import { yearFirst } from '#/core/values/dates';
import type { Place } from '#/platform/map/projection';
import { defaultInputs, type DesignInputs } from './inputs';
import { defaultWindow, emptyPlan, type Panel, type Plan, type ShadowWindow, WORK_AREA } from './plan';

// The design as the server keeps it. Other programs read it too: its keys, their order and their spelling are fixed.

export type Entry = Record<string, unknown>;

export type ShadowProjectData = {
  is_3d_layout?: unknown;
  /** These four are JSON texts. */
  JsnData?: string | null;
  AllWorkAreaObjectsDetails?: string | null;
  InnerGroupObjectCordinates?: string | null;
  SubPanelObjectCordinates?: string | null;
  /** The roofs of the site survey. */
  lat_long_detail?: ServerList<ServerList<{ latitude?: unknown; longitude?: unknown }>>;
};

/** Where the designer is, as far as it's known. */
export type Device = { devicePosition?: Place; siteAddress: string };

export const outlineText = (outline: Place[]) =>
  outline.map(({ latitude, longitude }) => `(${latitude}, ${longitude})`).join('');

export const windowFields = ({ ShadowDate, ShadowStartTime, ShadowEndTime }: ShadowWindow) => ({
  ShadowDate,
  ShadowStartTime: String(ShadowStartTime),
  ShadowEndTime: String(ShadowEndTime),
});

const panelsText = (panels: Panel[]) =>
  JSON.stringify(
    panels.map(({ polygonId, id, coordinates }) => ({
      PolygonID: polygonId,
      PanelID: id,
      posArry: coordinates.map(({ latitude, longitude }) => ({ lat: String(latitude), lng: String(longitude) })),
    })),
  );

/** The `shadow_data` of a save. `newInputs` gives those of a work area without inputs of its own. */
export function recordOf(
  plan: Plan,
  projectId: string,
  newInputs: (workArea: string) => DesignInputs,
  { devicePosition, siteAddress }: Device,
) {
  const [lat, lng] = [devicePosition?.latitude, devicePosition?.longitude];
  const shadowWindow = windowFields(plan.shadowWindow);
  const entryOf = (ID: string, ShapeType: string, Height: string, outline: Place[], GetHigestLenth: unknown) => ({
    ID,
    Name: 'test',
    ShapeType,
    Height,
    Width: '10',
    ShapeLatLong: outlineText(outline),
    ...shadowWindow,
    ShapePath: '',
    GetHigestLenth,
  });
  const details = plan.workAreas.map(({ id, designInputs: inputs = newInputs(id) }) => ({
    WorkArea: id,
    PitchDistance: inputs.pitchDistanceMeter,
    PanelTilt: inputs.panelTilt,
    PanelDistance: inputs.gridDistance,
    AzimuthAngle: inputs.azimuthAngle,
    WpPerPanel: inputs.wpPerPanel,
    LayoutType: `${inputs.gridLayout1}x${inputs.gridLayout2}`,
    PanelTypeHV: inputs.selectedGridPanelType === 'Horizontal' ? '1' : '2',
    TotalPanelCount: inputs.totalPanel,
    KWP: `(${inputs.totalKwP} KWp)`,
    WorkAreaLocation: siteAddress,
    WorkAreaLat: lat?.toString(),
    WorkAreaLng: lng?.toString(),
    Offset: inputs.offset,
    pW: inputs.panelWidth,
    pH: inputs.panelHeight,
  }));

  return JSON.stringify({
    AllShapes: plan.obstructionShapes.map(one => entryOf(one.id, one.shapeType, one.height, one.coordinates, 'false')),
    AllWorkArea: plan.workAreas.map(one => entryOf(one.id, 'polygon', '0', one.coordinates, false)),
    AllWorkAreaObjectsDetails: JSON.stringify(details),
    SubPanelObjectCordinates: panelsText(plan.panelModules),
    InnerGroupObjectCordinates: panelsText(plan.panelTables),
    Tiled: '0',
    ProjectId: projectId,
    SpaceBtwnPnl: '0',
    MapView: 'satellite',
    HasPanelSet: plan.panelModules.length ? '1' : '0',
    Center: JSON.stringify({ lat, lng }),
    MapZoom: '21',
    ...shadowWindow,
    PnlType: '0',
    PanelTypeHV: '0',
    WpPerPanel: '0',
    TotalKW: '0',
    TotalPanelCount: '0',
    PanelAngle: '0',
    TotalArea: '',
    ShadowArea: '0.0',
    ShadowFreeArea: '0.0',
    ConsumerNumber: '',
    ApplicationNumber: '',
    Lat: lat?.toString(),
    Lng: lng?.toString(),
    Location: '',
    LayoutType: '2D',
  });
}

/** The entries of a list, or of the JSON text of one. Throws at a text that is no JSON. */
export const entriesIn = (list: unknown) =>
  listOf((typeof list === 'string' && list ? JSON.parse(list) : list) as ServerList<Entry>);

function placeOf(lat: unknown, lng: unknown): Place {
  const [latitude, longitude] = [numberIn(lat), numberIn(lng)];
  if (latitude === undefined || longitude === undefined) throw new Error('a corner without a place');
  return { latitude, longitude };
}

const parseShapeLatLng = (text: unknown) =>
  asText(text)
    .split(')')
    .filter(piece => piece.trim())
    .map(piece => placeOf(...(piece.replace('(', '').split(',') as [string, string])));

/** Older records spell out what they lack, as in "undefinedxundefined". */
const textIn = (value: unknown) => (/undefined|null/.test(String(value)) ? undefined : asText(value));

function inputsIn(entry: Entry = {}): DesignInputs {
  const [gridLayout1, gridLayout2] = textIn(entry.LayoutType)?.split('x') ?? [];
  const type = textIn(entry.PanelTypeHV);
  const stored: Partial<DesignInputs> = {
    pitchDistanceMeter: textIn(entry.PitchDistance),
    gridDistance: textIn(entry.PanelDistance),
    panelTilt: textIn(entry.PanelTilt),
    azimuthAngle: textIn(entry.AzimuthAngle),
    wpPerPanel: textIn(entry.WpPerPanel),
    offset: textIn(entry.Offset),
    totalPanel: textIn(entry.TotalPanelCount),
    totalKwP: textIn(entry.KWP)?.replace(/[^\d.-]/g, ''),
    panelWidth: textIn(entry.pW),
    panelHeight: textIn(entry.pH),
    gridLayout1,
    gridLayout2,
    selectedGridPanelType: type ? (type === '1' ? 'Horizontal' : 'Vertical') : undefined,
  };
  return { ...defaultInputs, ...Object.fromEntries(Object.entries(stored).filter(([, text]) => text !== undefined)) };
}

const panelsIn = (list: unknown) =>
  entriesIn(list).map(({ PolygonID, PanelID, posArry }): Panel => ({
    polygonId: asText(PolygonID).replace(/_?_panel_.*/, ''), // older records name the table here
    id: asText(PanelID),
    coordinates: entriesIn(posArry).map(({ lat, lng }) => placeOf(lat, lng)),
  }));

function storedPlan(data: ShadowProjectData, record: Entry): Plan {
  // The lists come beside the record; its own copies stand in for one that is missing, or a save would drop it.
  const list = (name: keyof ShadowProjectData) => data[name] || record[name];
  const details = entriesIn(list('AllWorkAreaObjectsDetails'));
  return {
    workAreas: entriesIn(record.AllWorkArea).map(({ ID, ShapeLatLong }) => ({
      id: asText(ID),
      coordinates: parseShapeLatLng(ShapeLatLong),
      designInputs: inputsIn(details.find(({ WorkArea }) => WorkArea === ID)),
    })),
    obstructionShapes: entriesIn(record.AllShapes).map(({ ID, ShapeLatLong, Height, ShapeType }) => ({
      id: asText(ID),
      coordinates: parseShapeLatLng(ShapeLatLong),
      height: asText(Height),
      shapeType: asText(ShapeType) || 'polygon',
    })),
    panelTables: panelsIn(list('InnerGroupObjectCordinates')),
    panelModules: panelsIn(list('SubPanelObjectCordinates')),
    shadowWindow: {
      ShadowDate: yearFirst(asText(record.ShadowDate)) || defaultWindow.ShadowDate,
      ShadowStartTime: Math.round(numberIn(record.ShadowStartTime) ?? defaultWindow.ShadowStartTime),
      ShadowEndTime: Math.round(numberIn(record.ShadowEndTime) ?? defaultWindow.ShadowEndTime),
    },
  };
}

function surveyedPlan({ lat_long_detail }: ShadowProjectData): Plan {
  const outlines = listOf(lat_long_detail).map(outline =>
    listOf(outline)
      .filter(({ latitude, longitude }) => numberIn(latitude) !== undefined && numberIn(longitude) !== undefined)
      .map(({ latitude, longitude }) => placeOf(latitude, longitude)),
  );
  const roofs = outlines.filter(outline => outline.length > 2);
  return { ...emptyPlan, workAreas: roofs.map((coordinates, index) => ({ id: WORK_AREA + (index + 1), coordinates })) };
}

/** The stored design, or else the roofs of the survey. Nothing for a design that can't be read as a whole. */
export function planIn(data: ShadowProjectData): Plan | undefined {
  try {
    return data.JsnData ? storedPlan(data, JSON.parse(data.JsnData)) : surveyedPlan(data);
  } catch {
    return undefined;
  }
}
