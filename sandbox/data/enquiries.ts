import { type Db, nextId, table } from '../engine/table';
import { sampleFile } from './files';
import type { LeadStatus } from './kinds';
import { sampleProjects } from './projects';
import { newProspect, type Prospect, prospect, prospectOf, type Sketch } from './prospects';

export type Enquiry = Prospect & {
  id: number;
  status: LeadStatus;
  priorityId: number | null;
  sourceId: number;
  /** More about the source, such as who referred them. */
  sourceText: string | null;
  /** In square feet, unless `entered` names another `area_type`. */
  roofArea: number | null;
  /** In rupees. */
  monthlyBill: number | null;
  remark: string | null;
  visitingCard: string | null;
  /** What else a form has sent of it, under the form's own names. */
  entered: Record<string, unknown>;
};

const sketches: [Sketch, LeadStatus][] = [
  [['Sushila Wankhade', 'Sushila Wankhade', 'Residential', 'Sundarvel', 3.3], 'open'],
  [
    ['Lakeview Cooperative Housing Society, Wing B and C', 'Dinesh Parekh', 'Residential', 'Sundarvel', 32],
    'in_progress',
  ],
  [['Shreeji Dairy', 'Mahesh Rabari', 'Industrial', 'Ratankosh', 60], 'in_progress'],
  [['Meghpada Girls School', 'Anjali Bhatnagar', 'Government', 'Meghpada', 15], 'over_due'],
  [['Hotel Neelkamal', 'Rustom Daruwala', 'Commercial', 'Sundarvel', 22.5], 'open'],
  [['Jadeja orchard pump', 'Kiritsinh Jadeja', 'Agriculture', 'Kesarkhed', 5], 'open'],
  [['Anthony Fernandes', 'Anthony Fernandes', 'Residential', 'Nilasar', 2.2], 'not_interested'],
  [['Kapas Ginning Mill', 'Yusuf Memon', 'Industrial', 'Ratankosh', 150], 'lost'],
  [['Dr. Oza Eye Clinic', 'Pallavi Oza', 'Commercial', 'Sundarvel', 8], 'in_progress'],
  [['Harpreet Bedi', 'Harpreet Bedi', 'Residential', 'Ratankosh', 5.5], 'not_qualified'],
  [['Mangalwadi Community Hall', 'Suresh Gamit', 'Government', 'Sundarvel', 12], 'open'],
  [['Patel Hardware', 'Jignesh Patel', 'Commercial', 'Meghpada', 6], 'open'],
  [['Rukmini Apte', 'Rukmini Apte', 'Residential', 'Sundarvel', 3], 'open'],
  [['Vasant Vatika Row Houses', 'Neha Kulshreshtha', 'Residential', 'Ratankosh', 18], 'in_progress'],
  [['Chaudhari poultry farm', 'Bharat Chaudhari', 'Agriculture', 'Kesarkhed', 10], 'open'],
  [['Surya Plastics', 'Tejas Mistry', 'Industrial', 'Sundarvel', 95], 'over_due'],
  [['Zubin Contractor', 'Zubin Contractor', 'Residential', 'Sundarvel', 4], 'open'],
  [['Nilasar Health Centre', 'Rekha Damor', 'Government', 'Nilasar', 9], 'open'],
];

const remarks = ['Wants to start before the monsoon.', null, 'Call after 6 PM; the owner decides with his brother.'];

/** 903 was entered in the full form, with its papers. */
const fullyEntered = () => ({
  loan_required: '1',
  self_attested_aadhaar: sampleFile('card', 'Aadhaar.jpg'),
  electricity_bill: sampleFile('pdf', 'Electricity bill.pdf'),
  is_subsidy: '34002',
  network: '0',
  enquiry_type: 'B2C',
  model_type: '1',
  metering: '1',
  contract_load: '4',
  avg_energy_consum: '380.5',
  pv_ac_capacity: '3',
  upload_document: [
    { file_name: sampleFile('roof', 'Roof.jpg'), title: 'Roof from the stairs' },
    { file_name: sampleFile('pdf', 'Property tax.pdf'), title: null },
  ],
});

const enquiry = (facts: Prospect, status: LeadStatus, index: number): Enquiry => ({
  ...facts,
  id: 901 + index,
  status,
  priorityId: [1, 2, 3, null][index % 4]!,
  sourceId: (index % 7) + 1,
  sourceText: ['List of the Sundarvel Trade Fair', 'Kaveri Public School'][index % 7] ?? null,
  roofArea: index % 5 === 3 ? null : Math.round(facts.capacity * 110),
  monthlyBill: index % 7 === 5 ? null : Math.round(facts.capacity * 85) * 10,
  remark: remarks[index % remarks.length]!,
  visitingCard: index % 4 === 2 ? sampleFile('card', `Visiting card ${901 + index}.jpg`) : null,
  entered: index === 2 ? fullyEntered() : {},
});

/** The first two have become projects, the next twelve leads; the last six are nothing more yet. */
export const sampleEnquiries = () => [
  ...sampleProjects()
    .slice(0, 2)
    .map((project, index) => enquiry(prospectOf(project), 'converted', index)),
  ...sketches.map(([sketch, status], index) =>
    enquiry(prospect(sketch, 100 + index, 2 * (sketches.length - 1 - index)), status, index + 2),
  ),
];

/** Newest first. */
export const enquiries = table<Enquiry>('enquiries', () => sampleEnquiries().reverse());

export function addEnquiry(db: Db, facts: Partial<Enquiry> & { name: string }) {
  const rows = enquiries.of(db);
  const added: Enquiry = {
    ...newProspect(facts.name),
    id: nextId(rows, 'id'),
    status: 'open',
    priorityId: null,
    sourceId: 3,
    sourceText: null,
    roofArea: null,
    monthlyBill: null,
    remark: null,
    visitingCard: null,
    entered: {},
    ...facts,
  };
  rows.unshift(added);
  return added;
}
