import { siteAt } from './places';

/** The offices of Sunvale Rooftop Energy. */
export const branches = [
  {
    id: 1,
    name: 'Sundarvel (Head Office)',
    site: siteAt('Sundarvel', 6),
    dealers: [
      { id: 11, name: 'Hirabaug Electricals' },
      { id: 12, name: 'Mehta and Sons' },
    ],
  },
  { id: 2, name: 'Ratankosh', site: siteAt('Ratankosh', 60), dealers: [{ id: 21, name: 'Moti Chowk Solar Point' }] },
  { id: 3, name: 'Kesarkhed', site: siteAt('Kesarkhed', 61), dealers: null },
];

/** The office that looks after a town. */
export const branchFor = (city: string) => branches.find(({ site }) => site.city === city) ?? branches[0]!;
