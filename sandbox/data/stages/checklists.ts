import { table } from '../../engine/table';
import { staff } from '../coworkers';
import { dayAgo } from '../days';
import { sampleFile } from '../files';

export type Activity = {
  id: number;
  text: string;
  quantity: number | string | null;
  achieved: string | null;
  /** 0 open; 1 completed by an administrator, 2 by somebody else. */
  status: number;
  start: string | null;
  end: string | null;
  photo: string | null;
  completedBy: string | null;
};

export type Group = {
  id: number;
  text: string;
  activities: Activity[];
  /** `type` is "0" for co-workers, "1" for a registered installer and "2" for dealers. */
  team?: { type: string; ids: string; coordinator: string };
};

type Checklist = { projectId: number; template: string; groups: Group[] };

export const templates: { id: number; name: string; groups: Record<string, Record<string, number | null>> }[] = [
  {
    id: 1,
    name: 'Residential rooftop',
    groups: {
      'Civil work': { 'Mark the footings': 8, 'Cast the pedestals': 8 },
      'Structure and modules': { 'Erect the mounting structure': 1, 'Mount the modules': 8 },
      'Electrical work': { 'Lay the DC cable, in metres': 40, 'Mount the inverter and both distribution boxes': 1 },
      Handover: {},
    },
  },
  {
    id: 2,
    name: 'Industrial shed',
    groups: { Safety: { 'Fix the lifelines': 4, 'Lay the walkways': null }, Modules: { 'Fix the mini rails': 320 } },
  },
];

export const registeredInstallers = {
  'In your district': [
    { installer_id: 31, installer_name: 'Agnivesh Solar Works' },
    { installer_id: 32, installer_name: 'Bhaskar Roof Systems' },
  ],
  'In your state': [{ installer_id: '33', installer_name: 'Chitrabhanu Energy and Electrical Contractors' }],
};

/** The checklist that a template makes, with ids from that number on. */
export function checklistFrom(template: (typeof templates)[number], projectId: number, firstId: number): Checklist {
  let id = firstId;
  const untouched = { achieved: null, status: 0, start: null, end: null, photo: null, completedBy: null };
  const groups = Object.entries(template.groups).map(([text, activities]) => ({
    id: id++,
    text,
    activities: Object.entries(activities).map(([text, quantity]) => ({ id: id++, text, quantity, ...untouched })),
  }));
  return { projectId, template: template.name, groups };
}

export const checklists = table<Checklist>('checklists', () => {
  const residence = checklistFrom(templates[0]!, 4711, 1);
  const [civil, structure] = residence.groups as [Group, Group];
  civil.team = { type: '0', ids: `${staff.arjun}#${staff.vikram}`, coordinator: '' };
  structure.team = { type: '2', ids: '11', coordinator: String(staff.vikram) };
  Object.assign(civil.activities[0]!, {
    achieved: '8',
    status: 2,
    start: dayAgo(9),
    end: dayAgo(8),
    photo: sampleFile('roof', 'footings.jpg'),
    completedBy: 'Vikram Ilangovan',
  });
  Object.assign(civil.activities[1]!, { achieved: '3', start: dayAgo(7) });

  const office = checklistFrom(templates[1]!, 4715, 101);
  office.groups[1]!.team = { type: '1', ids: '32', coordinator: String(staff.thiru) };
  return [residence, office];
});
