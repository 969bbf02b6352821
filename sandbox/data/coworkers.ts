import { byId } from '../engine/table';

export const departments = [
  { id: 1, name: 'Sales' },
  { id: 2, name: 'Site Survey' },
  { id: 3, name: 'Execution' },
  { id: 4, name: 'Service' },
  { id: 5, name: 'Accounts' }, // nobody works there yet
] as const;

type Coworker = {
  /** The `cus_id` of their account. */
  id: number;
  name: string;
  email: string;
  mobile: string | null;
  designation: string;
  branchId: number;
  departments: (typeof departments)[number]['name'][];
};

/** The staff's ids. Arjun is the one who can sign in. */
export const staff = { arjun: 102, lata: 201, vikram: 202, thiru: 203, kavita: 204, imran: 205 };

/** The people of Sunvale Rooftop Energy. */
export const coworkers: Coworker[] = [
  {
    id: staff.arjun,
    name: 'Arjun Deshmane',
    email: 'arjun@sunvale.example',
    mobile: '9000000002',
    designation: 'Head of Projects',
    branchId: 1,
    departments: ['Sales', 'Site Survey', 'Execution'],
  },
  {
    id: staff.lata,
    name: 'Lata Verghis',
    email: 'lata@sunvale.example',
    mobile: '90000-00021',
    designation: 'Sales Manager',
    branchId: 1,
    departments: ['Sales'],
  },
  {
    id: staff.vikram,
    name: 'Vikram Ilangovan',
    email: 'vikram@sunvale.example',
    mobile: '9000000022',
    designation: 'Site Engineer',
    branchId: 2,
    departments: ['Site Survey', 'Execution', 'Service'],
  },
  {
    id: staff.thiru,
    name: 'Thirunavukkarasu Venkatasubramanian Iyer',
    email: 'thirunavukkarasu.venkatasubramanian@sunvale.example',
    mobile: null,
    designation: 'Electrician',
    branchId: 3,
    departments: ['Execution', 'Service'],
  },
  {
    id: staff.kavita,
    name: 'Kavita Sundarrajan',
    email: 'contact@sunvale.example',
    mobile: '9000000020',
    designation: 'Owner',
    branchId: 1,
    departments: ['Sales'],
  },
  {
    id: staff.imran,
    name: 'Imran Kothawala',
    email: 'imran@sunvale.example',
    mobile: '9000000023',
    designation: 'Service Technician',
    branchId: 2,
    departments: ['Service'],
  },
];

export const teams = [
  { id: 1, name: 'Sundarvel roofs', members: [staff.arjun, staff.lata] },
  { id: 2, name: 'Factories and farms', members: [staff.vikram, staff.thiru, staff.imran] },
];

/** The name of a co-worker, or the empty text for an id that nobody has. */
export const coworkerName = (id: unknown) => byId(coworkers, id)?.name ?? '';
