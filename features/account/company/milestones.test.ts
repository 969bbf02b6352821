import { faultIn, milestoneOf, totalOf } from './milestones';

const planOf = (...percentages: (string | number | null)[]) =>
  percentages.map(percentage => milestoneOf({ milestone: 'Advance', percentage, days: '7' }));

test.each([
  [[64.1, 18.77, 17.13], 100],
  [['21.18', 73.99, '4.83'], 100],
  [[33.33, 33.33, 33.33], 99.99],
  [['5.', '.5', '', null], 5.5],
  [['100', '.'], NaN],
  [[], 0],
])('%j percent add up to %s', (percentages, total) => expect(totalOf(planOf(...percentages))).toBe(total));

test.each([
  [
    'a blank name before days of 0 further down',
    [
      { milestone: ' ', days: 3 },
      { milestone: 'Rest', days: 0 },
    ],
    'Please check milestone name.',
  ],
  ['days of 0', [{ milestone: 'All', percentage: 100, days: '0' }], 'Please check No. of days is not 0 or blank.'],
  ['days of -5', [{ milestone: 'All', percentage: 100, days: '-5' }], 'Please check No. of days is not 0 or blank.'],
  ['no days', [{ milestone: 'All', percentage: 100 }], 'Please check No. of days is not 0 or blank.'],
  [
    'more than everything',
    [{ milestone: 'All', percentage: 150, days: 7 }],
    'The total percentage of all milestones must be 100.',
  ],
  ['an empty plan', [], 'The total percentage of all milestones must be 100.'],
  ['days of 7.5', [{ milestone: 'All', percentage: '100.00', days: '7.5' }], undefined],
])('of %s the user hears', (_, plan, message) => expect(faultIn(plan.map(milestoneOf))?.message).toBe(message));
