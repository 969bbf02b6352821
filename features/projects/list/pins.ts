import { placeIn } from '#/core/geo/placeIn';
import type { ProjectRow } from '#/domain/projects/rows';
import type { Place, Region } from '#/ui/map/MapView';

const SPARE = 0.05; // degrees

/** The projects that have a position, each with it. */
export const placed = (projects: ProjectRow[]) =>
  projects.flatMap(project => {
    const at = placeIn(project.lat, project.lon);
    return at ? [{ project, at }] : [];
  });

function span(degrees: number[]) {
  const [lowest, highest] = [Math.min(...degrees), Math.max(...degrees)];
  return { middle: (lowest + highest) / 2, extent: highest - lowest + SPARE };
}

/** The view that holds these places with a little to spare. There must be one at least. */
export function regionAround(places: Place[]): Region {
  const north = span(places.map(({ latitude }) => latitude));
  const east = span(places.map(({ longitude }) => longitude));
  return { latitude: north.middle, longitude: east.middle, latitudeDelta: north.extent, longitudeDelta: east.extent };
}
