// The arithmetic between places on earth and points on a flat map, without any map view.

export type Place = { latitude: number; longitude: number };
export type Point = { x: number; y: number };
export type Size = { width: number; height: number };

/** A view by its middle and how many degrees it spans. */
export type Region = Place & { latitudeDelta: number; longitudeDelta: number };

/** A view by its middle and scale: the world is 256 points wide at zoom 0 and doubles with each step. */
export type Camera = Place & { zoom: number; heading: number };

/** Where places stand on a map view, as long as it doesn't move. */
export type Projection = {
  zoom: number;
  heading: number;
  pixelAt(place: Place): Point;
  placeAt(pixel: Point): Place;
};

const TILE = 256;
const HIGHEST = 85; // the flat map ends short of the poles
const rad = Math.PI / 180;

/** A place on the flat map of the world, which is 1 wide and 1 high, north-west corner first. */
export function worldAt({ latitude, longitude }: Place): Point {
  const sine = Math.sin(Math.max(-HIGHEST, Math.min(HIGHEST, latitude)) * rad);
  return { x: longitude / 360 + 0.5, y: 0.5 - Math.atanh(sine) / (2 * Math.PI) };
}

export const placeAt = ({ x, y }: Point): Place => ({
  latitude: Math.atan(Math.sinh(Math.PI * (1 - 2 * y))) / rad,
  longitude: (x - 0.5) * 360,
});

/** What a camera that looks straight down shows, its place standing at `middle` of the view. */
export function projectionOf(camera: Camera, middle: Point): Projection {
  const scale = TILE * 2 ** camera.zoom;
  const centre = worldAt(camera);
  const cos = Math.cos(camera.heading * rad);
  const sin = Math.sin(camera.heading * rad);
  return {
    zoom: camera.zoom,
    heading: camera.heading,
    pixelAt(place) {
      const world = worldAt(place);
      const x = (world.x - centre.x) * scale;
      const y = (world.y - centre.y) * scale;
      return { x: middle.x + cos * x + sin * y, y: middle.y - sin * x + cos * y };
    },
    placeAt(pixel) {
      const x = (pixel.x - middle.x) / scale;
      const y = (pixel.y - middle.y) / scale;
      return placeAt({ x: centre.x + cos * x - sin * y, y: centre.y + sin * x + cos * y });
    },
  };
}

/** The northward camera that shows all these places in a view of that size, at zoom `closest` at most. */
export function cameraOver(places: Place[], { width, height }: Size, closest = 20): Camera {
  const points = places.map(worldAt);
  const xs = points.map(({ x }) => x);
  const ys = points.map(({ y }) => y);
  const [west, east, north, south] = [Math.min(...xs), Math.max(...xs), Math.min(...ys), Math.max(...ys)];
  const scale = Math.min(width / (east - west), height / (south - north)) / TILE;
  return {
    ...placeAt({ x: (west + east) / 2, y: (north + south) / 2 }),
    zoom: Math.max(0, Math.min(closest, Math.log2(Math.max(1, scale)))),
    heading: 0,
  };
}

export const cornersOf = ({ latitude, longitude, latitudeDelta, longitudeDelta }: Region): Place[] => [
  { latitude: latitude + latitudeDelta / 2, longitude: longitude - longitudeDelta / 2 },
  { latitude: latitude - latitudeDelta / 2, longitude: longitude + longitudeDelta / 2 },
];
