import { withOrigin } from '../data/people';
import { regions, states } from '../data/places';
import { type Answers, type Ask, ok, refused } from '../engine/answers';
import { table } from '../engine/table';
import { siteIn } from '../services/geo/addresses';

type Company = {
  installer_id: unknown;
  /** What the app is answered of the company, under the server's own names. */
  profile: Record<string, unknown>;
  areas: string[];
  milestones: Record<string, unknown>[];
};

const office = siteIn('Sundarvel', 6);

const companies = table<Company>('companies', () => [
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
    profile: { installer_name: 'Joseph Tharakan', mobile: '9000000004', email: 'joseph@home.example' },
    areas: [],
    milestones: [],
  },
]);

const ownCompany = ({ db, account }: Ask) =>
  companies.of(db).find(({ installer_id }) => installer_id === account?.record.installer_id);

/** The answer for a member of an installer company; others have no company. */
const forCompany = (answer: (company: Company, ask: Ask) => ReturnType<typeof ok>) => (ask: Ask) => {
  const company = ownCompany(ask);
  return company ? answer(company, ask) : refused('Your account belongs to no installer company.');
};

const areasOf = ({ areas }: Company) =>
  regions.map(({ states: names, ...region }) => ({
    ...region,
    states: states
      .filter(({ name }) => names.includes(name))
      .map(({ id, name }) => ({ id, name, is_select: areas.includes(name) ? 1 : 0 })),
  }));

export const companyAnswers: Answers = {
  getInstallerProfile: forCompany((own, { origin }) =>
    ok({ result: withOrigin({ ...own.profile, installer_wise_region_states: areasOf(own) }, origin) }),
  ),

  updateCompanyProfile: forCompany((own, { fields, files }) => {
    const logo = files('profile_pic')[0]?.url;
    Object.assign(own.profile, fields, logo && { logo });
    return ok({ msg: 'Company profile saved.' });
  }),

  updateCompanyDetails: forCompany((own, { fields, db }) => {
    const { pan_number, gst_number, address, ...others } = fields;
    const isTaken = companies.of(db).some(other => other !== own && other.profile.pan === pan_number);
    if (isTaken) return refused('Another company is registered with this PAN.');
    Object.assign(own.profile, others, { pan: pan_number, GST: gst_number, company_address: address });
    return ok({ msg: 'Company details saved.' });
  }),

  saveWorkArea: forCompany((own, { fields }) => {
    const ids = fields.work_areas?.split('#') ?? [];
    own.areas = states.filter(({ id }) => ids.includes(String(id))).map(({ name }) => name);
    return ok({ msg: 'Areas of operation saved.' });
  }),

  default_milestone: forCompany((own, { fields }) => {
    if (fields.submit !== '1') return ok({ result: own.milestones });
    own.milestones = JSON.parse(fields.milestone_data ?? '[]');
    return ok({ msg: 'Payment milestones saved.' });
  }),
};
