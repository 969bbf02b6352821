import type { MapPolygon } from '#/ui/map/MapView';
import { createInsetPolygon, type ObstructionShape, type Panel, WORK_AREA, type WorkArea } from '../design/plan';
import type { Shadows } from '../design/shadows';

// The stored things of a design as polygons of the map, from the ground up. Without `onTap` they let taps through.

type OnTap = ((id: string) => void) | undefined;

const looks = {
  // Below the shadows, which their white would wash out.
  workArea: { stroke: 'transparent', fill: 'rgba(255, 255, 255, 0.3)', zIndex: -3 },
  inset: { stroke: 'transparent', fill: 'rgba(211, 211, 211, 0.3)', strokeWidth: 2, zIndex: -2 },
  merged: { stroke: 'rgba(166, 166, 163, 0.8)', fill: '#A6A6A3', strokeWidth: 0.1, zIndex: -1 },
  unmerged: { stroke: 'rgba(0, 0, 0, 0.5)', fill: 'rgba(0, 0, 0, 0.3)', strokeWidth: 1, zIndex: -1 },
  edge: { stroke: '#F57C00', fill: 'transparent', strokeWidth: 2 },
  table: { stroke: '#fff', fill: 'transparent', zIndex: 16 },
  module: { stroke: '#fff', fill: 'rgba(43, 44, 60, 0.95)', zIndex: 17 },
  shape: { stroke: '#2CB82C', fill: 'rgba(44, 184, 44, 0.8)', zIndex: 18 },
};
const SELECTED_MODULE = '#FF4500';

export const shadowLayer = (shadows: Shadows): MapPolygon[] =>
  Object.entries(shadows).flatMap(([shapeId, polygons]) =>
    polygons.map(({ coordinates, isMerged }, index) => ({
      id: `ShadowObject${shapeId} ${index}`,
      points: coordinates,
      ...(isMerged ? looks.merged : looks.unmerged),
    })),
  );

/** `offset` is that of the sheets, for work areas that have none of their own yet. */
export const workAreaLayer = (workAreas: WorkArea[], offset: string, onTap: OnTap): MapPolygon[] =>
  workAreas.flatMap(({ id, coordinates, designInputs }) => {
    const onPress = onTap && (() => onTap(id));
    const inset = createInsetPolygon(coordinates, designInputs?.offset ?? offset);
    return [
      { id, points: coordinates, ...looks.workArea, onPress },
      { id: `WorkArea_${id.replace(WORK_AREA, '')}`, points: inset, ...looks.inset, onPress },
      { id: `edge of ${id}`, points: coordinates, ...looks.edge },
    ];
  });

const swallow = () => {}; // a tap that misses a module must not hand the whole roof to the delete button

/** From afar the frames are thin, or a roof would be all frames. */
export function panelLayer(tables: Panel[], modules: Panel[], isClose: boolean, onTap: OnTap): MapPolygon[] {
  const polygonOf = ({ id, coordinates }: Panel) => ({ id, points: coordinates, strokeWidth: isClose ? 2 : 0.5 });
  return [
    ...tables.map(table => ({ ...polygonOf(table), ...looks.table, onPress: onTap && swallow })),
    ...modules.map(one => ({ ...polygonOf(one), ...looks.module, onPress: onTap && (() => onTap(one.id)) })),
  ];
}

/** The same with the selected modules in their colour. The others stay the same objects, and are not drawn anew. */
export const withSelected = (panels: MapPolygon[], ids: string[]) =>
  panels.map(panel => (ids.includes(panel.id!) ? { ...panel, fill: SELECTED_MODULE } : panel));

export const shapeLayer = (shapes: ObstructionShape[], pickedId: string | undefined, onTap: OnTap): MapPolygon[] =>
  shapes.map(({ id, coordinates }) => ({
    id,
    points: coordinates,
    ...looks.shape,
    ...(id === pickedId && { stroke: '#fff', strokeWidth: 2 }),
    onPress: onTap && (() => onTap(id)),
  }));
