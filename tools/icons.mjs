// `npm run icons -- name…` adds icons to the app's list, drops those that no file names any more, and cuts the font to
// the list. With `--check` it changes nothing, and fails when font and list don't agree.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import subsetFont from 'subset-font';
import { root } from './programs.mjs';

const family = `${root}node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons`;
const listFile = `${root}assets/icons/glyphs.ts`;
const fontFile = `${root}assets/icons/icons.ttf`;

function fail(message) {
  console.error(message);
  process.exit(1);
}

const codes = JSON.parse(readFileSync(`${family}/glyphmaps/MaterialCommunityIcons.json`, 'utf8'));
const list = readFileSync(listFile, 'utf8');
const listed = [...list.matchAll(/^ +'?([\w-]+)'?: (\w+),$/gm)].map(([, name, code]) => ({ name, code: Number(code) }));

function fontOf(names) {
  const whole = readFileSync(`${family}/Fonts/MaterialCommunityIcons.ttf`);
  return subsetFont(whole, String.fromCodePoint(...names.map(name => codes[name])), { targetFormat: 'sfnt' });
}

async function check() {
  const agrees =
    listed.every(({ name, code }) => codes[name] === code) &&
    readFileSync(fontFile).equals(await fontOf(listed.map(({ name }) => name)));
  if (!agrees) fail('The icon font is out of step with its list.');
}

function sourceText() {
  return ['app', 'features', 'domain', 'ui', 'core', 'platform']
    .flatMap(folder => readdirSync(root + folder, { recursive: true }).map(file => `${root}${folder}/${file}`))
    .filter(file => /\.tsx?$/.test(file))
    .map(file => readFileSync(file, 'utf8'))
    .join();
}

async function write(added) {
  const unknown = added.filter(name => !Object.hasOwn(codes, name));
  if (unknown.length) fail(`The family has no icon called ${unknown.join(', ')}.`);

  const source = sourceText();
  const inUse = listed.map(({ name }) => name).filter(name => new RegExp(`['"]${name}['"]`).test(source));
  const names = [...new Set([...inUse, ...added])].sort();
  const rows = names.map(name => `  ${name.includes('-') ? `'${name}'` : name}: 0x${codes[name].toString(16)},\n`);
  writeFileSync(fontFile, await fontOf(names));
  writeFileSync(listFile, list.replace(/= \{.*\};/s, `= {\n${rows.join('')}};`));
  console.log(`The font has ${names.length} icons.`);
}

const words = process.argv.slice(2);
await (words.includes('--check') ? check() : write(words));
