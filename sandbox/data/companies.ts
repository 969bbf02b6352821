import { table } from '../engine/table';
import { branches } from './branches';

export type Company = {
  installer_id: unknown;
  /** What the app is answered of the company, under the server's own names. */
  profile: Record<string, unknown>;
  areas: string[];
  milestones: Record<string, unknown>[];
};

const office = branches[0]!.site;

export const companies = table<Company>('companies', () => [
  {
    installer_id: 7,
    profile: {
      company_name: 'Sunvale Rooftop Energy',
      installer_name: 'Kavita Sundarrajan',
      mobile: '9000000020',
      email: 'contact@sunvale.example',
      show_in_listing: 1,
      logo: '/pages/pictures/sunvale.png',
      contact_person: 'Arjun Deshmane',
      designation: 'Head of Projects',
      landline: '0270000021',
      pan: 'AAQFS0000K',
      GST: '24AAQFS0000K1Z5',
      company_address: office.address,
      city: office.city,
      state: office.state,
      pincode: Number(office.pincode),
      about_company: 'Rooftop plants for homes and housing societies since 2012.',
      latitude: String(office.latitude),
      longitude: String(office.longitude),
    },
    areas: ['Gujarat', 'Maharashtra', 'Rajasthan'],
    milestones: [
      { id: 1, milestone: 'Advance with the order', percentage: 21.18, days: 3 },
      { id: 2, milestone: 'Structure and modules delivered on site', percentage: 73.99, days: 30 },
      { id: 3, milestone: 'Net meter installed', percentage: '4.83', days: 45 },
    ],
  },
  // A company that has just signed up.
  {
    installer_id: 8,
    profile: {
      installer_name: 'Joseph Tharakan',
      mobile: '9000000004',
      email: 'joseph@home.example',
      logo: null,
      landline: null,
      pan: null,
      GST: null,
      pincode: null,
      about_company: null,
    },
    areas: [],
    milestones: [],
  },
]);
