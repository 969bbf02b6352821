/*
 * Turns the towns and their localities and landmarks into one list of sights, built when the
 * module loads, and searches it by words. A half-typed text is matched by the beginnings of words
 * and gives up to five sights, while a whole address must contain a sight's name in full words and
 * gives one.
 */
import type { Place } from '#/platform/map/projection';
import { type Address, addressAt, lineOf } from './addresses';
import { bend, inTown, placeOf } from './land';
import { state, towns } from './towns';

/** Something that a search finds by its name. */
export type Sight = {
  id: string;
  name: string;
  around: string;
  type: 'locality' | 'sublocality' | 'point_of_interest';
  at: Place;
  address: Address;
};

function sight(type: Sight['type'], town: (typeof towns)[number], name: string, east = 0, south = 0): Sight {
  const at = placeOf(bend(inTown(town, east, south)));
  const { city, taluka, district, pincode } = addressAt(at)!;
  const address = { ...at, city, taluka, district, pincode };
  const around = `${type === 'locality' ? '' : `${town.name}, `}${state.name}, India`;
  return { id: `sight-${town.name}-${name}`.replaceAll(' ', '-'), name, around, type, at, address };
}

/**
 * The order matters: a town comes before its localities and these before its landmarks, so `find`,
 * which takes the last match, prefers the most specific one.
 */
export const sights: Sight[] = towns.flatMap(town => [
  sight('locality', town, town.name),
  ...town.localities.map(([name, east, south]) => sight('sublocality', town, name, east, south)),
  ...town.landmarks.map(([name, east, south]) => sight('point_of_interest', town, name, east, south)),
]);

const wordsOf = (text: string) => text.toLowerCase().match(/[\p{L}\p{N}]+/gu) ?? [];

/** What a half-typed text may mean: every word of it begins one of the sight's own. */
export function suggest(text: string) {
  const typed = wordsOf(text);
  if (!typed.length) return [];
  const fits = ({ name, around }: Sight) => {
    const own = wordsOf(`${name} ${around}`);
    return typed.every(word => own.some(other => other.startsWith(word)));
  };
  // The sort is stable, so sights that tie here stay in the order of the list.
  const begins = ({ name }: Sight) => Number(name.toLowerCase().startsWith(text.trim().toLowerCase()));
  return sights
    .filter(fits)
    .toSorted((a, b) => begins(b) - begins(a))
    .slice(0, 5);
}

/** The sight that a whole address names most closely. */
export function find(text: string) {
  const words = new Set(wordsOf(text));
  // Word order is ignored, and "Hill" in a name is not met by "Hills" in the text.
  const known = (name: string) => wordsOf(name).every(word => words.has(word));
  const named = sights.filter(({ name }) => known(name));
  const inItsTown = named.filter(({ address }) => known(address.city));
  // Without a match the list is empty and the result is undefined.
  return (inItsTown.length ? inItsTown : named).at(-1);
}

export const lineOfSight = ({ name, around, type, address }: Sight) =>
  type === 'locality' ? `${name}, ${around}` : `${name}, ${lineOf(address)}`;
