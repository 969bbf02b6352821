import type { KeyboardTypeOptions } from 'react-native';
import { parseDay } from '#/core/values/dates';
import type { Filter } from '#/core/values/inputFilters';
import { type Choice, choiceOf, textOf } from '#/ui/choices/choices';

type Common<Name extends string> = {
  key: Name;
  label: string;
  /** Hides the group until the others say so. What it holds stays, and is handed back. */
  shown?: (filters: Record<Name, string>) => boolean;
};

/**
 * One group of a filter form. The record holds a text for each, "" for what isn't set.
 * Without a `kind` one entry is chosen, by its id.
 */
export type FilterGroup<Name extends string = string> = Common<Name> &
  // `inView`: all answers at once, in place of a sheet.
  (
    | { kind?: 'one'; choices: Choice[]; title?: string; inView?: boolean; alwaysSearchable?: boolean }
    | { kind: 'several'; choices: Choice[]; title?: string } // their ids, joined by "#"
    | { kind: 'date'; after?: Name } // after: the day that it may not precede when it is picked
    | {
        kind: 'text';
        keyboard?: KeyboardTypeOptions;
        filter?: Filter;
        /** What is wrong with the text. "Apply" waits until nothing is. */
        error?: (filters: Record<Name, string>) => string | undefined;
        /** Only informs, under the field that was typed in last. */
        warning?: (filters: Record<Name, string>) => string | undefined;
      }
  );

/** A filter screen gets the filters in force, and hands the new ones to the list before it goes back. */
export type FilterParams<Filters> = { FILTERS: Filters; onGoBack: (filters: Filters) => void };

/** Whether the range of that id is the user's own. */
export function isCustomRange(choices: Choice[], id: string) {
  const chosen = choiceOf(choices, id);
  return chosen !== undefined && textOf(chosen) === 'Custom Range';
}

/** A range of dates as every list offers it: one of the server's, or the user's own from one day to another. */
export function dateRange<Name extends string>(
  { range, from, to }: { range: Name; from: Name; to: Name },
  choices: Choice[],
  { ordered = false } = {},
): FilterGroup<Name>[] {
  const shown = (filters: Record<Name, string>) => isCustomRange(choices, filters[range]);
  return [
    { key: range, label: 'Date Range', choices },
    { key: from, label: 'From Date', kind: 'date', shown },
    { key: to, label: 'To Date', kind: 'date', shown, after: ordered ? from : undefined },
  ];
}

/** The groups that the form shows for these values. */
export const shownGroups = <Name extends string>(groups: FilterGroup<Name>[], values: Record<Name, string>) =>
  groups.filter(({ shown }) => !shown || shown(values));

/**
 * The record to hand back: a choice that its list no longer holds counts as none. A list that isn't there can't tell.
 */
export function filtersOf<Name extends string>(groups: FilterGroup<Name>[], values: Record<Name, string>) {
  const filters = { ...values };
  for (const group of groups) {
    if (group.kind && group.kind !== 'one') continue;
    const id = String(values[group.key] ?? '');
    filters[group.key] = !group.choices.length || choiceOf(group.choices, id) ? id : '';
  }
  return filters;
}

/** The first thing that keeps the form from being applied. */
export const firstError = <Name extends string>(groups: FilterGroup<Name>[], values: Record<Name, string>) =>
  shownGroups(groups, values)
    .map(group => (group.kind === 'text' ? group.error?.(values) : undefined))
    .find(Boolean);

/** The record with "" for every group. */
export const emptied = <Name extends string>(groups: FilterGroup<Name>[], values: Record<Name, string>) => ({
  ...values,
  ...(Object.fromEntries(groups.map(({ key }) => [key, ''])) as Record<Name, string>),
});

/** Why a day can't stand in a group, if it can't. No day asks whether one can be chosen at all. */
export function dayProblem<Name extends string>(
  groups: FilterGroup<Name>[],
  group: FilterGroup<Name>,
  values: Record<Name, string>,
  day?: string,
) {
  if (group.kind !== 'date' || !group.after) return;
  const { after } = group;
  const first = parseDay(values[after]);
  const name = groups.find(({ key }) => key === after)?.label;
  if (!first) return `Please select the ${name} first!`;
  if (day && parseDay(day)! < first) return `${group.label} cannot be earlier than ${name}!`;
}
