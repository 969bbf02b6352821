/*
 * Turns a design into the polygons, markers, lines and circles of one map view. Stored shapes come
 * from memoised layers, while the outline, circle or points of the current tool are built on each
 * render. Edits go out through change, which is given a design function and its arguments; the map
 * keeps only whether it is zoomed in close. Taps on handles and finished shapes are left to the
 * caller.
 */
import { useMemo, useState } from 'react';
import type { MapProps } from '#/platform/map/types';
import { type MapLine, type MapMarker, type MapPolygon, MapView } from '#/ui/map/MapView';
import { type Design, dragHandle, dragRadius, isPlacing, pickShape, tapMap, toggleModule } from '../design/design';
import type { Handle } from '../design/outline';
import type { Shadows } from '../design/shadows';
import type { Change } from '../useDesign';
import { handlesOf, lineOf, looks } from './handles';
import { panelLayer, shadowLayer, shapeLayer, withSelected, workAreaLayer } from './layers';

type Props = Pick<MapProps, 'ref' | 'view' | 'onRegionChange' | 'onRegionChangeStart'> & {
  design: Design;
  shadows: Shadows;
  /** That of the sheets. */
  offset: string;
  /** Without it the design can only be looked at. */
  change: Change | undefined;
  /** It must stay the same function, or the roofs are drawn anew. */
  onRoofTap: (id: string) => void;
  onHandleTap: (handle: Handle) => void;
  /** The radius handle is dropped, or the first point of an obstruction is tapped. */
  onShapeDrawn: () => void;
};

const CLOSE = 0.0004; // degrees across the map: some 40 m
const CIRCLE = 'rgba(19, 159, 6, 0.5)';
const CLOSED_SHAPE = 'rgba(249, 177, 32, 0.5)';
const AZIMUTH_LINE = 'rgba(44, 184, 44, 0.8)';

/** A design on the satellite map, with whatever the current tool has in hand. */
export function DesignMap({ design, shadows, offset, change, onRoofTap, onHandleTap, onShapeDrawn, ...map }: Props) {
  const { tool, outline, circle } = design;
  const [isClose, setClose] = useState(false);
  // While something is being placed, the stored shapes get no change function and so no tap
  // handlers of their own. The markers below still use the real one.
  const stored = useStoredPolygons(
    design,
    { shadows, offset, isClose, onRoofTap },
    isPlacing(design) ? undefined : change,
  );

  const markers: MapMarker[] = handlesOf(outline, {
    onTap: onHandleTap,
    onMove: (handle, place) => change?.(dragHandle, handle, place),
    withMidpoints: tool.name === 'select',
    marksLast: outline.held !== undefined,
  });
  const lines: MapLine[] = [lineOf(outline)];
  const drawn: MapPolygon[] = [];

  // The line is dropped at a third point, as two are enough to give a direction.
  if (tool.name === 'azimuth' && tool.points.length <= 2) {
    lines.push({ points: tool.points, color: AZIMUTH_LINE, width: 6 });
  }
  if (tool.name === 'circle' && circle) {
    markers.push(
      { id: 'centre', at: circle.centre, ...looks.small },
      {
        id: 'radius',
        at: circle.handle,
        ...looks.grip,
        onDrag: place => change?.(dragRadius, place),
        // The final place is applied before the caller hears that the shape is drawn, so that the
        // radius is the one at the drop.
        onDragEnd: place => {
          change?.(dragRadius, place);
          onShapeDrawn();
        },
      },
    );
  }
  if (tool.name === 'points') {
    const { corners, isClosed } = tool;
    // A tap on the first point reports the shape as drawn. The newest point stands out; when there
    // is only one, it is both.
    markers.push(
      ...corners.map((at, index) => ({
        id: `point ${index}`,
        at,
        ...(index === corners.length - 1 ? looks.last : looks.corner),
        onPress: index === 0 ? onShapeDrawn : undefined,
      })),
    );
    // A closed shape is filled as a polygon, and an open one is just the line through its points.
    if (isClosed)
      drawn.push({
        id: 'drawn',
        points: corners,
        stroke: CLOSED_SHAPE,
        fill: CLOSED_SHAPE,
        strokeWidth: 2,
        zIndex: 19,
      });
    else lines.push(lineOf({ corners }));
  }

  // The caller's props are spread first, so that the handlers below win; the caller's
  // onRegionChange is then called from within. With nothing drawn, the stored array is passed on
  // as it is, which keeps its identity.
  return (
    <MapView
      {...map}
      mapType="satellite"
      polygons={drawn.length ? [...stored, ...drawn] : stored}
      markers={markers}
      lines={lines}
      circles={tool.name === 'circle' && circle ? [{ ...circle, stroke: CIRCLE, fill: CIRCLE }] : []}
      onRegionChange={region => {
        // A span of 0.0003 degrees counts as close and 0.0005 doesn't. Only crossing the limit
        // changes the state and has the panel layer made again.
        setClose(region.longitudeDelta < CLOSE);
        map.onRegionChange?.(region);
      }}
      onPress={place => change?.(tapMap, place)}
    />
  );
}

type Drawing = Pick<Props, 'shadows' | 'offset' | 'onRoofTap'> & { isClose: boolean };

/** Each layer is made anew only when it changes: thousands of modules must not follow a dragged corner. */
function useStoredPolygons(
  design: Design,
  { shadows, offset, isClose, onRoofTap }: Drawing,
  change: Change | undefined,
) {
  // The memos depend on these parts and not on the whole design, so an edit that leaves a part's
  // identity alone also leaves its layer alone.
  const { workAreas, obstructionShapes, panelTables, panelModules, picked } = design;
  const pickedShape = picked?.kind === 'shape' ? picked.id : undefined;
  const pickedModules = picked?.kind === 'modules' ? picked.ids : undefined;

  const shade = useMemo(() => shadowLayer(shadows), [shadows]);
  // Without change the layer gets no tap handler. As change is a dependency here, a new function
  // on each render would undo the caching.
  const roofs = useMemo(
    () => workAreaLayer(workAreas, offset, change && onRoofTap),
    [workAreas, offset, change, onRoofTap],
  );
  // The picked modules are left out of this memo on purpose of cost: a new selection reuses the
  // panels and is laid over them in the last step.
  const panels = useMemo(
    () => panelLayer(panelTables, panelModules, isClose, change && (id => change(toggleModule, id))),
    [panelTables, panelModules, isClose, change],
  );
  const shapes = useMemo(
    () => shapeLayer(obstructionShapes, pickedShape, change && (id => change(pickShape, id))),
    [obstructionShapes, pickedShape, change],
  );
  // Shadows come first in the list, then roofs, panels and obstructions.
  return useMemo(
    () => [...shade, ...roofs, ...(pickedModules ? withSelected(panels, pickedModules) : panels), ...shapes],
    [shade, roofs, panels, pickedModules, shapes],
  );
}
