import { screen } from '@testing-library/react-native';
import type { Place } from '#/platform/map/projection';
import { finger } from './finger';

/** The ids of the polygons and markers on the map that fit a pattern. */
export const drawn = (pattern: RegExp) => screen.queryAllByTestId(pattern).map(({ props }) => props.testID as string);

export const cornersOf = (id: string): Place[] => screen.getByTestId(id).props.coordinates;

export async function tapAll(places: Place[]) {
  for (const place of places) await finger.tapMap(place);
}
