import { calculateBearing, calculatePolygonCenter, distanceBetween, offsetCoordinate } from '#/core/geo/geodesy';
import { leadingNumber } from '#/core/values/conversions';
import type { Place } from '#/platform/map/projection';
import type { DesignInputs } from './inputs';

export const WORK_AREA = 'Parent_WorkArea_';
export const SHAPE = 'Shadow_';

/** A part of a roof that may carry modules. One that was never laid out has no inputs of its own yet. */
export type WorkArea = { id: string; coordinates: Place[]; designInputs?: DesignInputs };

/** Something that stands on or beside the roof; its height is in metres, as typed. */
export type ObstructionShape = { id: string; coordinates: Place[]; height: string; shapeType: string };

/** A table or a module on the work area `polygonId`. */
export type Panel = { polygonId: string; id: string; coordinates: Place[] };

/** The day, YYYY-MM-DD, and its minutes for which shadows are cast. The names are the server's. */
export type ShadowWindow = { ShadowDate: string; ShadowStartTime: number; ShadowEndTime: number };

/** The shortest day of the year, through its working hours. */
export const defaultWindow: ShadowWindow = { ShadowDate: '2021-12-21', ShadowStartTime: 510, ShadowEndTime: 990 };

/** What the server keeps of a design. */
export type Plan = {
  workAreas: WorkArea[];
  obstructionShapes: ObstructionShape[];
  panelTables: Panel[];
  panelModules: Panel[];
  shadowWindow: ShadowWindow;
};

export const emptyPlan: Plan = {
  workAreas: [],
  obstructionShapes: [],
  panelTables: [],
  panelModules: [],
  shadowWindow: defaultWindow,
};

/** Where tables may stand: each corner of an outline, moved the offset towards its middle but not past it. */
export function createInsetPolygon(outline: Place[], offset: string) {
  const metres = leadingNumber(offset);
  if (!metres) return outline;
  const centre = calculatePolygonCenter(outline);
  return outline.map(corner =>
    offsetCoordinate(corner, Math.min(metres, distanceBetween(corner, centre)), calculateBearing(corner, centre)),
  );
}
