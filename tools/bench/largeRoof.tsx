import { registerRootComponent } from 'expo';
import { calculateCirclePath, offsetCoordinate } from '#/core/geo/geodesy';
import { type Design, designOf, obstacleOutlines, withLayout } from '#/features/shadow/design/design';
import { defaultInputs } from '#/features/shadow/design/inputs';
import { generateGrid } from '#/features/shadow/design/layout';
import { emptyPlan } from '#/features/shadow/design/plan';
import { shadowPolygonsOf } from '#/features/shadow/design/shadows';
import { DesignMap } from '#/features/shadow/map/DesignMap';
import { viewOver } from '#/features/shadow/map/views';
import { fallsOf, shadowOf } from '#/sandbox/answers/shadow/sun';

// A page for `npm run bench` alone: a roof of 50 m by 100 m with twenty water tanks, their shadows and its modules.
const at = (east: number, north: number) =>
  offsetCoordinate(offsetCoordinate({ latitude: 22.76, longitude: 71.88 }, east, 90), north, 0);

const roof = { id: 'Parent_WorkArea_1', coordinates: [at(0, 0), at(50, 0), at(50, 100), at(0, 100)] };
const inputs = { ...defaultInputs, panelTilt: '22', azimuthAngle: '5' };
const tanks = Array.from({ length: 20 }, (_, index) => ({
  id: `Shadow_${index + 1}`,
  coordinates: calculateCirclePath(at(7 + 12 * (index % 4), 8 + 20 * Math.floor(index / 4)), 1),
  height: '1.5',
  shapeType: 'circle',
}));
const bare: Design = {
  ...designOf({ ...emptyPlan, workAreas: [roof], obstructionShapes: tanks }),
  shadows: Object.fromEntries(
    tanks.map(({ id, coordinates }) => [
      id,
      shadowPolygonsOf(shadowOf(coordinates, fallsOf(coordinates, 1.5, '2021-12-21', 510, 990))),
    ]),
  ),
};

const generate = () => withLayout(bare, roof.id, inputs, generateGrid(roof, inputs, obstacleOutlines(bare)));
const design = generate();

Object.assign(globalThis, {
  layOut() {
    const start = performance.now();
    return { modules: generate().panelModules.length, milliseconds: performance.now() - start };
  },
});

const nothing = () => {};

registerRootComponent(() => (
  <DesignMap
    view={viewOver(design)}
    design={design}
    shadows={design.shadows}
    offset={inputs.offset}
    change={undefined}
    onRoofTap={nothing}
    onHandleTap={nothing}
    onShapeDrawn={nothing}
  />
));
