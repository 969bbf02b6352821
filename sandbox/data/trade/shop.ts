import { makes } from '../stages/equipment';

const picture = (name: string) => (name ? `/pages/pictures/shop/${name}.png` : '');

/** The first category is sold by rating. The last has no icon. */
export const shopCategories = [
  { id: 1, name: 'Modules', icon: picture('icon-modules'), hsn: '85414300', tax: 12 },
  { id: 2, name: 'Inverters', icon: picture('icon-inverters'), hsn: '85044090', tax: 12 },
  { id: 3, name: 'Batteries', icon: picture('icon-batteries'), hsn: '85076000', tax: 18 },
  { id: 4, name: 'Cables', icon: picture('icon-cables'), hsn: '85446090', tax: 18 },
  { id: 5, name: 'Structures', icon: picture('icon-structures'), hsn: '73089090', tax: 18 },
  { id: 6, name: 'Accessories', icon: '', hsn: '85359090', tax: 18 },
];

export const shopMakes = [
  ...makes,
  { id: 41, name: 'Urjakosh' },
  { id: 42, name: 'Tarvanta' },
  { id: 43, name: 'Lohadhar' },
];

// id (its hundreds are the category), name, make, picture, watts, rupees for one (0: on request), units to choose from
const rows: [number, string, number, string, number, number, string[]?][] = [
  [101, 'Mono PERC 540 Wp', 21, 'module-mono', 540, 12_690],
  [102, 'Mono PERC 550 Wp', 21, 'module-mono', 550, 13_475],
  [103, 'TOPCon Bifacial 585 Wp', 22, 'module-bifacial', 585, 15_210],
  [104, 'All Black 440 Wp', 22, 'module-black', 440, 12_320],
  [105, 'Polycrystalline 335 Wp', 21, 'module-poly', 335, 6700],
  [106, 'TOPCon Bifacial 610 Wp', 22, 'module-bifacial', 610, 16_165],
  [107, 'Mono PERC 500 Wp', 21, 'module-mono', 500, 11_500],
  [108, 'All Black 410 Wp', 22, 'module-black', 410, 11_070],
  [109, 'Polycrystalline 165 Wp', 21, 'module-poly', 165, 3795],
  [110, 'Mono PERC DCR 545 Wp for subsidy projects', 21, 'module-mono', 545, 15_805],
  [111, 'Heterojunction 700 Wp', 22, 'module-bifacial', 700, 0],
  [112, 'Polycrystalline 75 Wp', 21, 'module-poly', 75, 1950],
  [201, 'String Inverter 3 kW', 31, 'inverter-small', 3000, 24_500],
  [202, 'String Inverter 5 kW', 31, 'inverter-small', 5000, 42_000],
  [203, 'Three-phase Inverter 20 kW', 31, 'inverter-large', 20_000, 96_000],
  [204, 'Hybrid Inverter 6 kW', 41, 'inverter-hybrid', 6000, 78_500],
  [205, 'Three-phase Inverter 100 kW', 31, 'inverter-large', 100_000, 0],
  [301, 'Lithium Wall Battery 5 kWh', 41, 'battery-wall', 0, 118_000],
  [302, 'Tubular Battery 150 Ah', 41, 'battery-tubular', 0, 14_200],
  [303, 'Tubular Battery 200 Ah', 41, 'battery-tubular', 0, 17_900],
  [401, 'DC Cable 4 sq mm', 42, 'cable-red', 0, 52, ['Meter', 'Drum']],
  [402, 'DC Cable 6 sq mm', 42, 'cable-red', 0, 76, ['Meter', 'Drum']],
  [403, 'Armoured AC Cable 16 sq mm', 42, 'cable-black', 0, 310, ['Meter', 'Drum']],
  [404, 'Earthing Wire 6 sq mm', 42, 'cable-green', 0, 64, ['Meter', 'Coil']],
  [501, 'Galvanised Roof Structure', 43, 'structure', 0, 118, ['Kg', 'Set']],
  [502, 'Aluminium Mini Rail', 43, 'rail', 0, 145],
  [601, 'DC Distribution Box', 31, 'box', 0, 2650],
  [602, 'Earthing Kit', 0, '', 0, 2400],
];

export const shopProducts = rows.map(([id, name, makeId, image, watts, rate, units]) => ({
  id,
  name,
  category: shopCategories[Math.floor(id / 100) - 1]!,
  make: shopMakes.find(make => make.id === makeId),
  image: picture(image),
  watts,
  rate,
  units,
  /** Days until it can be sent. */
  readyIn: rate ? id % 4 : 30,
}));

export type ShopProduct = (typeof shopProducts)[number];

export const bestSellers = [101, 202, 301, 401, 104, 501];
