// Mends two faults in the Android sources of react-native-maps when the Android project is generated.
const { readFileSync, rmSync, writeFileSync } = require('node:fs');
const { dirname, join } = require('node:path');

const library = dirname(require.resolve('react-native-maps/package.json'));
const sources = join(library, 'android/src/main/java/com/rnmaps');

/** By file: the faulty text, and what stands in its place. */
const mends = {
  // Something drawn between two others takes the place of the second in the map's list, and that can never be removed.
  'maps/MapView.java': [
    `while(features.size() <= index){
            features.add(null);
        }
        features.set(index, mapFeature);`,
    'features.add(index, mapFeature);',
  ],
  // A polygon's zIndex doesn't reach the map: a shadow that comes late would cover its obstruction.
  'fabric/PolygonManager.java': [
    'public void setGeodesic(',
    `public void setZIndex(MapPolygon view, float value) {
        view.setZIndex(value);
    }

    @Override
    public void setGeodesic(`,
  ],
};

/** The text of a file with its mend. Throws when another version of the library has changed that place. */
function mended(file, text = readFileSync(join(sources, file), 'utf8')) {
  const [faulty, sound] = mends[file];
  if (text.includes(sound)) return text;
  if (!text.includes(faulty)) throw new Error(`${file} of the map has changed: see whether it still needs its mend.`);
  return text.replace(faulty, sound);
}

function withMendedMap(config) {
  const { withDangerousMod } = require('expo/config-plugins');
  return withDangerousMod(config, [
    'android',
    project => {
      for (const file of Object.keys(mends)) {
        const text = mended(file);
        rmSync(join(sources, file)); // it may be a link into a store of packages that other projects share
        writeFileSync(join(sources, file), text);
      }
      return project;
    },
  ]);
}

module.exports = Object.assign(withMendedMap, { mended });
