/** The colours of the palette, with what a screen reader calls them. */
export const inks: [color: string, name: string][] = [
  ['#FF0000', 'Red'],
  ['#FFA500', 'Orange'],
  ['#FFFF00', 'Yellow'],
  ['#008000', 'Green'],
  ['#0000FF', 'Blue'],
  ['#4B0082', 'Indigo'],
  ['#EE82EE', 'Violet'],
  ['#FFFFFF', 'White'],
  ['#C0C0C0', 'Silver'],
  ['#808080', 'Grey'],
  ['#000000', 'Black'],
  ['#8B0000', 'Dark red'],
  ['#FF4500', 'Orange red'],
  ['#FFD700', 'Gold'],
  ['#006400', 'Dark green'],
  ['#4682B4', 'Steel blue'],
  ['#8A2BE2', 'Purple'],
  ['#DC143C', 'Crimson'],
  ['#1E90FF', 'Sky blue'],
  ['#ADFF2F', 'Yellow green'],
  ['#32CD32', 'Lime green'],
  ['#00CED1', 'Turquoise'],
  ['#FF1493', 'Deep pink'],
  ['#8B008B', 'Magenta'],
  ['#FF69B4', 'Pink'],
];

export const BLACK = '#000000';
export const strokeWidths = [2, 5, 8, 11, 14, 17];
