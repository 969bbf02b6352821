import { leadingNumber } from '#/core/values/conversions';

/** What the sheets hold, as typed. A work area keeps a copy of it. */
export const defaultInputs = {
  pitchDistanceMeter: '0.0',
  gridDistance: '0.0',
  panelTilt: '0.0',
  azimuthAngle: '0.0',
  wpPerPanel: '300.0',
  offset: '1.0',
  totalPanel: '0',
  totalKwP: '0.0',
  panelWidth: '2.0',
  panelHeight: '1.0',
  gridLayout1: '2',
  gridLayout2: '2',
  selectedGridPanelType: 'Horizontal',
};
export type DesignInputs = typeof defaultInputs;

const { azimuthAngle, totalPanel } = defaultInputs;
/** A new roof begins with these, and otherwise with the inputs of the one before: a site has the same modules all over. */
export const ofOneRoof = { azimuthAngle, totalPanel };

const tiltOf = ({ panelTilt }: DesignInputs) => (leadingNumber(panelTilt) * Math.PI) / 180;
const sizeOf = (text: string) => Math.max(0, leadingNumber(text));

/** A table as it is seen from above, in metres. */
export function measuresOf(inputs: DesignInputs) {
  const [first, second] = [Math.trunc(sizeOf(inputs.gridLayout1)), Math.trunc(sizeOf(inputs.gridLayout2))];
  const [rows, columns] = inputs.selectedGridPanelType === 'Horizontal' ? [first, second] : [second, first];
  const moduleWidth = sizeOf(inputs.panelWidth);
  const moduleDepth = sizeOf(inputs.panelHeight) * Math.cos(tiltOf(inputs));
  return {
    rows,
    columns,
    moduleWidth,
    moduleDepth,
    width: columns * moduleWidth,
    depth: rows * moduleDepth,
    rowGap: sizeOf(inputs.pitchDistanceMeter),
    columnGap: sizeOf(inputs.gridDistance),
    azimuth: leadingNumber(inputs.azimuthAngle),
  };
}
export type Measures = ReturnType<typeof measuresOf>;

/** How far a table rises above the roof, in metres. */
export function calculatePnlh(inputs: DesignInputs) {
  const [count, length] =
    inputs.selectedGridPanelType === 'Horizontal'
      ? [inputs.gridLayout1, inputs.panelHeight]
      : [inputs.gridLayout2, inputs.panelWidth];
  return leadingNumber(count) * leadingNumber(length) * Math.sin(tiltOf(inputs));
}
