import { mended } from './withMendedMap';

test.each([
  ['maps/MapView.java', /features\.add\(index, /g],
  ['fabric/PolygonManager.java', /void setZIndex\(/g],
])('the mend of %s fits the installed map, and is made once', (file, mend) => {
  const text = mended(file);
  expect(mended(file, text).match(mend)).toHaveLength(1);
  expect(() => mended(file, 'class Another {}')).toThrow(/has changed/);
});
