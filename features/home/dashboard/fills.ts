type Color = readonly [red: number, green: number, blue: number];

// Dark enough for white words in the sun.
const green: Color = [11, 110, 79];
const sea: Color = [15, 94, 117];
const blue: Color = [33, 78, 140];
const violet: Color = [84, 62, 140];
const plum: Color = [122, 47, 96];

/** The colours between which the groups shade, from the first group to the last. */
const way = [green, sea, blue, violet, plum, violet, blue, sea, green];

const between = (from: Color, to: Color, share: number) =>
  `rgb(${from.map((part, index) => Math.round(part + (to[index]! - part) * share)).join(', ')})`;

/** The two colours of a tile: it takes up where the one before it ends. */
export function fillOf(group: number, tile: number, tiles: number) {
  const [from, to] = [way[group % way.length]!, way[(group + 1) % way.length]!];
  return [between(from, to, tile / tiles), between(from, to, (tile + 1) / tiles)] as const;
}
