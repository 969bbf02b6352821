import { decimal } from '#/core/values/inputFilters';
import type { Tile } from '#/ui/choices/TileChoice';

export const TILTED = '2';
export const OTHER_ROOF = '7';

export const roofTypes: (Tile & { text: string })[] = [
  { id: '1', text: 'Flat RCC', icon: 'office-building-outline' },
  { id: TILTED, text: 'Tilt Roof', icon: 'home-roof' },
  { id: '3', text: 'Sheet Metal', icon: 'warehouse' },
  { id: '4', text: 'Ground', icon: 'solar-panel' },
  { id: '5', text: 'Solar Tree', icon: 'tree-outline' },
  { id: '6', text: 'Vertical Solar', icon: 'solar-panel-large' },
  { id: OTHER_ROOF, text: 'Other\n(Please Sp..', icon: 'dots-horizontal' },
];

/** What the tile of a roof type says. */
export const roofLabel = (code: unknown) => roofTypes.find(({ id }) => id === String(code))?.text ?? '';

/** The same for a summary, which doesn't ask for more. */
export const roofName = (code: unknown) => (String(code) === OTHER_ROOF ? 'Other' : roofLabel(code));

export const phases = [
  { id: '0', text: '3 Phase' },
  { id: '1', text: '1 Phase' },
];

export const phaseOf = (voltage_pahse_level: unknown) => (voltage_pahse_level === '1ph.' ? '1' : '0');
export const phaseLevelOf = (phase: string) => (phase === '0' ? '3ph.' : '1ph.');

/** What may be typed for a measured value: two decimals, and a digit before the point. */
export const measured = decimal({ leadingPoint: false });
