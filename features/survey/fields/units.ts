/** The unit code that travels beside a length or an area, and never changes it. */
export const METRES = '2001';
export const FEET = '2002';

export const unitSides = (squared: boolean) =>
  [
    { id: METRES, text: squared ? 'm²' : 'm' },
    { id: FEET, text: squared ? 'ft²' : 'ft' },
  ] as const;

/** An area with its unit in words; nothing for one that isn't known. */
export const areaText = (area: string | number | undefined, unit: string | undefined) =>
  area === undefined || area === '' ? '' : `${area} ${unit === METRES ? 'sq.m' : 'sq.ft'}`;
