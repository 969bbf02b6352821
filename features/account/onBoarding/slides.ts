/** What the app is for, in the order in which a project goes. Each has its scene. */
export const slides = [
  {
    id: 1,
    title: 'Solar work, in one app',
    text: 'For the people who build solar roofs, and for everyone who is getting one.',
  },
  {
    id: 2,
    title: 'Survey the roof',
    text: 'Measure it on the map and take photos. No network? Carry on, nothing is lost.',
  },
  { id: 3, title: 'Plan the panels', text: 'Lay them out on the real roof and see where the shade falls.' },
  { id: 4, title: 'Send the proposal', text: 'Cost, subsidy and savings, ready before you leave the site.' },
  { id: 5, title: 'Install step by step', text: 'Material, teams and checklists, always up to date for everybody.' },
  { id: 6, title: 'Watch the roof earn', text: 'Customers follow their project and see what the sun brings in.' },
];
