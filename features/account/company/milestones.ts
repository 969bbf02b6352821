import { asText } from '#/core/values/conversions';

/** A part of the payment plan. Other fields of the server's go back to it as they came. */
export type Milestone = {
  milestone: string;
  percentage: string | number;
  days: string | number;
  [field: string]: unknown;
};

type Stored = { [Name in keyof Milestone]?: unknown };

export const milestoneOf = (stored: Stored): Milestone => ({
  ...stored,
  milestone: asText(stored.milestone),
  percentage: (stored.percentage ?? '') as string | number,
  days: (stored.days ?? '') as string | number,
});

export const emptyMilestone = (): Milestone => ({ milestone: '', percentage: 0, days: 0 });

// Percentages are added in whole millionths, since 64.1 + 18.77 + 17.13 is not 100 in fractions.
const PARTS = 1_000_000;

/** What the plan adds up to, in percent. It is no number while a percentage is a lone point. */
export function totalOf(plan: Milestone[]) {
  const parts = plan.map(({ percentage }) =>
    asText(percentage).trim() ? Math.round(parseFloat(asText(percentage)) * PARTS) : 0,
  );
  return parts.reduce((sum, part) => sum + part, 0) / PARTS;
}

export type Fault = { message: string; index?: number; field?: 'milestone' | 'days' };

/** The first thing that keeps the plan from being saved. */
export function faultIn(plan: Milestone[]): Fault | undefined {
  for (const [index, { milestone, days }] of plan.entries()) {
    if (!milestone.trim()) return { message: 'Please check milestone name.', index, field: 'milestone' };
    if (!(parseInt(asText(days), 10) > 0))
      return { message: 'Please check No. of days is not 0 or blank.', index, field: 'days' };
  }
  if (totalOf(plan) !== 100) return { message: 'The total percentage of all milestones must be 100.' };
}

/** What is still missing from 100 percent, or too much, in words. */
export function balanceOf(total: number) {
  if (Number.isNaN(total)) return 'Please check the percentages';
  const left = Math.round((100 - total) * PARTS) / PARTS;
  if (left === 0) return 'All of the payment is planned';
  return left > 0 ? `${left} % still to plan` : `${-left} % too much`;
}
