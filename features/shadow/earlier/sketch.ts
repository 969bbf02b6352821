/*
 * Holds the state of the earlier map as a plain value, with the functions that lead from one
 * sketch to the next, and the starting values and rules of its forms. None of the functions
 * changes the sketch it is given, so they can serve as state updaters. Changes to the outline
 * mostly pass through withOutline, which decides when the header buttons appear. Stored data
 * enters through valuesIn, which falls back to defaults for missing values and to blanks for
 * unreadable ones.
 */
import { asText, numberIn } from '#/core/values/conversions';
import { timeOf } from '#/core/values/dates';
import type { Place } from '#/platform/map/projection';
import type { Rules } from '#/ui/form/useForm';
import { defaultInputs, type DesignInputs } from '../design/inputs';
import { addCorner, letGo, noOutline, type Outline, removeLastCorner } from '../design/outline';
import { defaultWindow, WORK_AREA, type WorkArea } from '../design/plan';
import { entriesIn, type Entry, type ShadowProjectData } from '../design/record';

/** What the earlier screen has on its map: roofs, and nothing on them. */
export type Sketch = {
  isDrawing: boolean;
  outline: Outline;
  workAreas: WorkArea[];
  /** The work area that was tapped last, and how many of its corners have a handle. */
  selected?: { id: string; handles: number };
  /** There once the picking has begun. */
  azimuthPoints?: Place[];
  /** The header offers undo and clear. */
  hasButtons: boolean;
};

export const emptySketch: Sketch = { isDrawing: false, outline: noOutline, workAreas: [], hasButtons: false };

/**
 * The buttons appear once the corners change while a roof is selected, and stay from then on.
 * Corners are compared by identity, so an outline that merely lets go of a handle must keep the
 * same array.
 */
export const withOutline = (sketch: Sketch, outline: Outline): Sketch => ({
  ...sketch,
  outline,
  hasButtons: sketch.hasButtons || (sketch.selected !== undefined && outline.corners !== sketch.outline.corners),
});

export function tapMap(sketch: Sketch, place: Place) {
  const { outline, isDrawing } = sketch;
  // A tap while a marker is selected only releases it; the next one can add a corner.
  return withOutline(sketch, isDrawing && !outline.isMarkerSelected ? addCorner(outline, place) : letGo(outline));
}

/**
 * Drawing ends here, so another roof needs the draw tool again. The id comes from the count, the
 * first roof getting 1, and stays unique because roofs are added but not removed.
 */
export const closeOutline = (sketch: Sketch): Sketch => ({
  ...withOutline(sketch, noOutline),
  isDrawing: false,
  workAreas: [
    ...sketch.workAreas,
    { id: WORK_AREA + (sketch.workAreas.length + 1), coordinates: sketch.outline.corners },
  ],
});

export const moveCorner = (sketch: Sketch, index: number, place: Place): Sketch => ({
  ...sketch,
  workAreas: sketch.workAreas.map(area =>
    area.id === sketch.selected?.id
      ? { ...area, coordinates: area.coordinates.map((corner, at) => (at === index ? place : corner)) }
      : area,
  ),
});

/**
 * One step back takes the last corner of the outline and one handle of the selected roof at once,
 * stopping at 0. The roof's coordinates are untouched.
 */
export const undo = ({ selected, ...sketch }: Sketch): Sketch => ({
  ...sketch,
  outline: removeLastCorner(sketch.outline),
  selected: selected && { ...selected, handles: Math.max(0, selected.handles - 1) },
});

/**
 * The picked points are emptied only if picking had begun, as an empty list would itself mean that
 * it has.
 */
export const clear = ({ selected, azimuthPoints, ...sketch }: Sketch): Sketch => ({
  ...sketch,
  outline: noOutline,
  selected: selected && { ...selected, handles: 0 },
  azimuthPoints: azimuthPoints && [],
});

/**
 * The keys decide both which fields are checked and which start blank, so a field added here gets
 * both.
 */
const whenEmpty: Partial<DesignInputs> = {
  pitchDistanceMeter: 'Pitch Distance is required',
  gridDistance: 'Grid Distance is required',
  panelTilt: 'Panel Tilt is required',
  azimuthAngle: 'Azimuth Angle is required',
  wpPerPanel: 'Wp per Panel is required',
  offset: 'Offset is required',
  totalPanel: 'Total Panel is required',
  totalKwP: 'Total kWp is required',
  panelWidth: 'Panel Width is required',
  panelHeight: 'Panel Height is required',
  gridLayout1: 'Enter value',
  gridLayout2: 'Enter value',
};

/**
 * An empty text gives the message and any other gives false, so "0" passes.
 */
export const designRules: Rules<DesignInputs> = Object.fromEntries(
  Object.entries(whenEmpty).map(([name, message]) => [name, (text: string) => !text && message]),
);

export const blankInputs: DesignInputs = {
  ...defaultInputs,
  ...Object.fromEntries(Object.keys(whenEmpty).map(name => [name, ''])),
};

/**
 * Empty texts and "0.0" count as not set: "0.0" followed by "18" gives "18". The result is
 * undefined when no entry has a value.
 */
const firstSet = (details: Entry[], name: string) =>
  details.map(entry => asText(entry[name])).find(text => text && text !== '0.0');

function timeIn(value: unknown) {
  const minutes = numberIn(value);
  // Compared with undefined so that 0 still counts as a time.
  return minutes === undefined ? '' : timeOf(minutes);
}

/** What the earlier screen takes from a stored design; all is empty when that can't be read. */
export function valuesIn(data: ShadowProjectData | null | undefined) {
  try {
    const details = entriesIn(data?.AllWorkAreaObjectsDetails);
    const record: Entry = JSON.parse(data?.JsnData || '{}');
    // Reversing the parts turns 21-12-2021 into 2021-12-21. A missing date gives an empty text,
    // and so the default day.
    return {
      date: asText(record.ShadowDate).split('-').reverse().join('-') || defaultWindow.ShadowDate,
      start: timeIn(record.ShadowStartTime),
      end: timeIn(record.ShadowEndTime),
      panelTilt: firstSet(details, 'PanelTilt') ?? 'N/A',
      pitchDistanceMeter: firstSet(details, 'PitchDistance') ?? '0.0',
    };
  } catch {
    return { date: '', start: '', end: '', panelTilt: '', pitchDistanceMeter: '' };
  }
}
