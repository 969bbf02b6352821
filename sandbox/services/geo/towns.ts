// The made-up places of the region. Their state is the one that the app's forms start with; everything
// below it is invented, and the pincodes are of a range that the post doesn't use.

export const state = { name: 'Gujarat', short: 'GJ' };

export const districts = [
  { name: 'Sundarvel', talukas: ['Sundarvel', 'Meghpada', 'Kesarkhed'] },
  { name: 'Ratankosh', talukas: ['Ratankosh', 'Nilasar'] },
];

/** Something of a town, by how far east and south of its middle it lies, in metres. */
type Spot = [name: string, east: number, south: number, built?: 'works'];

export type Town = {
  name: string;
  district: string;
  pincode: number;
  /** The highways that cross in its middle, by their numbers in the grid of streets. */
  column: number;
  row: number;
  radius: number;
  /** Its parts; each has the next pincode. */
  localities: Spot[];
  landmarks: Spot[];
};

export const towns: Town[] = [
  {
    name: 'Sundarvel',
    district: 'Sundarvel',
    pincode: 379001,
    column: 128,
    row: 240,
    radius: 2600,
    localities: [
      ['Juna Bazaar', 0, 0],
      ['Hirabaug', -1300, -900],
      ['Shivalik Nagar', 1300, -1000],
      ['Nadi Kinara', 1700, 600],
      ['Udyog Vistar', 200, 1700, 'works'],
      ['Mangalwadi', -1500, 900],
    ],
    landmarks: [
      ['Clock Tower', 60, 40],
      ['Sundarvel Railway Station', -420, 380],
      ['Civil Hospital', 560, -330],
      ['Rani Vav Garden', -1220, -760],
      ['Collector Office', 320, 420],
      ['Shree Ambeshwar Temple', 1180, -870],
      ['Sundarvel Bus Stand', -180, -560],
      ['Udyog Vistar Gate No. 2', 260, 1480],
      ['River Promenade', 1900, 520],
    ],
  },
  {
    name: 'Ratankosh',
    district: 'Ratankosh',
    pincode: 379201,
    column: 200,
    row: 136,
    radius: 1700,
    localities: [
      ['Moti Chowk', 0, 0],
      ['Vasant Vatika', -800, -500],
      ['Surya Vihar', 800, -300],
      ['Kapas Mandi', 200, 900, 'works'],
    ],
    landmarks: [
      ['Moti Chowk Circle', 40, 50],
      ['Ratankosh Railway Station', 330, 420],
      ['Cotton Market Yard', 260, 830],
      ['Government Arts College', -680, -420],
      ['Ratankosh Fort', 720, -380],
    ],
  },
  {
    name: 'Meghpada',
    district: 'Sundarvel',
    pincode: 379061,
    column: 48,
    row: 136,
    radius: 1300,
    localities: [
      ['Gandhi Chowk', 0, 0],
      ['Amrut Nagar', -500, -500],
      ['Talav Road', 600, 400],
    ],
    landmarks: [
      ['Meghpada Bus Stand', 120, -90],
      ['Taluka Panchayat Office', -240, 180],
      ['Meghpada Lake Garden', 560, 430],
    ],
  },
  {
    name: 'Kesarkhed',
    district: 'Sundarvel',
    pincode: 379081,
    column: 72,
    row: 400,
    radius: 1200,
    localities: [
      ['Main Bazaar', 0, 0],
      ['Krushi Nagar', 500, -500],
      ['Station Vistar', -500, 400],
    ],
    landmarks: [
      ['Krushi Seva Kendra', 420, -380],
      ['Kesarkhed Railway Station', -460, 330],
      ['Kesarkhed Primary School', 90, 160],
    ],
  },
  {
    name: 'Nilasar',
    district: 'Ratankosh',
    pincode: 379241,
    column: 0,
    row: 0,
    radius: 1100,
    localities: [
      ['Darbar Chowk', 0, 0],
      ['Navi Vasahat', 450, 450],
    ],
    landmarks: [
      ['Darbar Chowk Well', 50, 60],
      ['Nilasar Dairy', -330, 290],
    ],
  },
];

/** The wider streets of a town, named in turn from its middle outward. */
export const roads = [
  'Station Road',
  'Mandir Marg',
  'College Road',
  'Bazaar Road',
  'Palace Road',
  'Canal Road',
  'Hospital Road',
  'Old Mill Road',
  'Garden Road',
  'Court Road',
  'Tower Road',
  'School Road',
  'Library Road',
  'Neem Marg',
  'Market Yard Road',
  'Lake Road',
  'Gymkhana Road',
  'Post Office Road',
  'Bridge Road',
  'Stadium Road',
  'Peepal Marg',
  'Mill Gate Road',
  'Town Hall Road',
  'Bypass Road',
];

/** The small neighbourhoods between them. */
export const societies = [
  'Gulmohar Society',
  'Ashirwad Bungalows',
  'Surya Park',
  'Krishna Kunj Society',
  'Shantivan Row Houses',
  'Tulsi Residency',
  'Parijat Society',
  'Vrundavan Park',
  'Amrapali Society',
  'Akshar Bungalows',
  'Neelkanth Society',
  'Kadamb Apartments',
  'Sahyog Society',
];

const beginnings = ['Aam', 'Vadh', 'Kanj', 'Dhor', 'Limb', 'Sevan', 'Khakh', 'Piplo', 'Raval', 'Sonth', 'Jamb'];
const endings = ['avira', 'osan', 'ukhedi', 'adara', 'elpar', 'iyoda', 'odra', 'anpur', 'esar'];

/** Two numbers from 0 up to 1 choose a village's name. */
export const villageName = (first: number, second: number) =>
  beginnings[Math.floor(first * beginnings.length)]! + endings[Math.floor(second * endings.length)]!;
