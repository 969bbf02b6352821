/*
 * Checks the flat-map arithmetic against a known length on the ground, against its own inverse,
 * and for a lone place.
 */
import { cameraOver, projectionOf } from './projection';

const place = { latitude: 22.7714, longitude: 71.8893 };
const middle = { x: 200, y: 300 };

test('metres on the ground have their length on the view, whichever way it is turned', () => {
  // Metres that one point covers at zoom 20, about 0.138 at this latitude, so 10.264 m come to
  // roughly 75 points.
  const metre = (156_543.03392 * Math.cos((place.latitude * Math.PI) / 180)) / 2 ** 20;
  const east = { ...place, longitude: place.longitude + 0.0001 }; // 10.26 m
  const north = projectionOf({ ...place, zoom: 20, heading: 0 }, middle).pixelAt(east);
  expect(north.x - middle.x).toBeCloseTo(10.264 / metre, 1);
  expect(north.y).toBeCloseTo(middle.y);

  const facingEast = projectionOf({ ...place, zoom: 20, heading: 90 }, middle).pixelAt(east);
  // Facing east, the eastern place lies straight ahead: x stays and y gets smaller, as y counts
  // downwards.
  expect(facingEast.x).toBeCloseTo(middle.x);
  expect(middle.y - facingEast.y).toBeCloseTo(10.264 / metre, 1);
});

test('a point of the view leads back to its place', () => {
  const { pixelAt, placeAt } = projectionOf({ ...place, zoom: 19.4, heading: 33 }, middle);
  const pixel = pixelAt(placeAt({ x: 12, y: 640 }));
  expect(pixel.x).toBeCloseTo(12, 3);
  expect(pixel.y).toBeCloseTo(640, 3);
});

test('a single place is seen from close by', () => {
  // A lone place has no extent, so the scale has no bound and the default limit of 20 decides.
  expect(cameraOver([place], { width: 300, height: 500 })).toMatchObject({
    zoom: 20,
    latitude: expect.closeTo(place.latitude),
    heading: 0,
  });
});
