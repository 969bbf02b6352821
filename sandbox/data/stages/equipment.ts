import { numbered } from '../../engine/answers';

export const units = numbered('Nos', 'Meter', 'Set', 'Kg');

export const MODULES = 10001;
export const INVERTERS = 10002;
export const SERVICES = 10013;

export const equipmentCategories = [
  { id: MODULES, name: 'PV Modules' },
  { id: INVERTERS, name: 'Inverters' },
  { id: 10003, name: 'Mounting Structure' },
  { id: 10005, name: 'Cables' },
  { id: 10008, name: 'Earthing and Protection' },
  { id: SERVICES, name: 'Services' },
];

export const makes = [
  { id: 21, name: 'Suryakiran' },
  { id: 22, name: 'Tejomay' },
  { id: 31, name: 'Voltara' },
];

const rows = [
  ['MOD-550', MODULES, 'Mono PERC module', 21, 550, 24.5, 12, 1, '85414300', '144 half cells, 550 Wp'],
  ['MOD-585', MODULES, 'TOPCon module', 22, 585, 26, 12, 1, '85414300', 'Bifacial, glass on glass, 585 Wp'],
  ['INV-5K', INVERTERS, 'String inverter 5 kW', 31, 5000, 42_000, 12, 1, '85044090', 'One phase, two trackers'],
  ['INV-20K', INVERTERS, 'String inverter 20 kW', 31, 20_000, 96_000, 12, 1, '85044090', 'Three phases, with logger'],
  ['STR-GI', 10003, 'Galvanised structure', 0, 0, 118, 18, 4, '73089090', 'Hot-dip, 80 micron'],
  ['CAB-DC-4', 10005, 'DC cable 4 sq mm', 0, 0, 52, 18, 2, '85446090', 'Tinned copper, UV-proof'],
  ['CAB-AC-16', 10005, 'AC cable 16 sq mm', 0, 0, 310, 18, 2, '85446090', 'Four cores, armoured'],
  ['EAR-KIT', 10008, 'Earthing kit', 0, 0, 2400, 18, 3, '85359090', 'Electrode, compound and pit cover'],
  ['SRV-NET', SERVICES, 'Net-meter application', 0, 0, 5000, 18, 1, '998719', 'Papers and visits to the discom'],
] as const;

/** The company's catalogue. Ratings are in watts, and a module's price is that of one watt. */
export const equipment = rows.map(([code, categoryId, name, makeId, rating, rate, tax, unitId, hsn, description]) => ({
  code,
  categoryId,
  name,
  make: makes.find(({ id }) => id === makeId),
  rating,
  rate,
  tax,
  unitId,
  hsn,
  description,
}));

export const equipmentOf = (code: string | undefined) => equipment.find(item => item.code === code);
