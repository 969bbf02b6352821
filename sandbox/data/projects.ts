import { table } from '../engine/table';
import { siteIn } from '../services/geo/addresses';

/** A project with the fields of both lists, the installer company's and the customer's. */
export type Project = {
  id: number;
  /** Whose it is; their own list shows no others. */
  customer: number;
  name: string;
  capacity: string;
  capacity_kw: string;
  cus_type: string;
  stages: string;
  address: string;
  customer_mobile: string;
  is_available_branch: number;
  is_pv_module: number;
  inverter_info: { ProjectInfo: { is_online_status: number } };
  last_comments: { comment: string; customers: string; created: string }[];
  projectcreator: string;
  proj_date: string;
  proj_time: string;
};

const names = [
  ['Raghunathan residence', 'Residential', 'Sundarvel', 'houses'],
  ['Shree Ganapati Cold Storage and Ice Factory, second roof', 'Industrial', 'Ratankosh', 'works'],
  ['Kaveri Public School', 'Commercial', 'Sundarvel', 'hall'],
  ['Deolikar farm pump', 'Agriculture', 'Kesarkhed', 'farm'],
  ['Block Development Office', 'Government', 'Meghpada', 'hall'],
  ['Tharakan villa', 'Residential', 'Sundarvel', 'houses'],
  ['Navrang Textiles', 'Industrial', 'Sundarvel', 'works'],
  ['Qamar terrace flats', 'Residential', 'Ratankosh', 'flats'],
] as const;
const stages = ['Site Survey', 'Proposal', 'Work Order', 'Execution', 'Commissioning'];

export const projects = table<Project>('projects', () =>
  Array.from({ length: 32 }, (_, index): Project => {
    const [name, cus_type, town, use] = names[index % names.length]!;
    const round = Math.floor(index / names.length);
    const capacity = String([4.4, 120, 25, 7.5, 40, 3.3, 85, 10][index % names.length]! + round);
    return {
      id: 4711 + index,
      customer: index === 0 ? 101 : index === 5 ? 104 : index === 7 ? 103 : 0,
      name: round ? `${name} ${round + 1}` : name,
      capacity,
      capacity_kw: capacity,
      cus_type,
      stages: stages[index % stages.length]!,
      address: siteIn(town, index, use).address,
      customer_mobile: index % 6 === 4 ? '' : `90000001${String(index).padStart(2, '0')}`,
      is_available_branch: 1,
      is_pv_module: Number(index % 3 === 0),
      inverter_info: { ProjectInfo: { is_online_status: index % 5 } },
      last_comments:
        index % 2
          ? []
          : [
              {
                comment: 'Customer asks for the structure to be raised so that the terrace can still be used.',
                customers: 'Lata Verghis',
                created: '18-12-2026',
              },
            ],
      projectcreator: 'Arjun Deshmane',
      proj_date: `${String(24 - (index % 24)).padStart(2, '0')}-12-2026`,
      proj_time: '10:30 AM',
    };
  }),
);

export const byName = (rows: Project[], name = '') =>
  rows.filter(project => project.name.toLowerCase().includes(name.trim().toLowerCase()));
