import { siteAt } from './places';

/** The offices of Sunvale Rooftop Energy. */
export const branches = [
  { id: 1, name: 'Sundarvel (Head Office)', site: siteAt('Sundarvel', 6) },
  { id: 2, name: 'Ratankosh', site: siteAt('Ratankosh', 60) },
  { id: 3, name: 'Kesarkhed', site: siteAt('Kesarkhed', 61) },
];

/** The office that looks after a town. */
export const branchFor = (city: string) => branches.find(({ site }) => site.city === city) ?? branches[0]!;
