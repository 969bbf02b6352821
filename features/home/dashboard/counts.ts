import type { ServerList } from '#/core/api/listOf';
import type { Choice } from '#/ui/choices/choices';

/** What the server counts: named blocks of numbers, capacities and the ids that lead to the records behind them. */
export type DashboardCounts = { filter_array?: FilterLists | null; [block: string]: unknown };

type ListName = 'TypesOfProjects' | 'coworkerlist' | 'branchlist' | 'categoryTypeList' | 'schemeList' | 'dateRange';
/** What the dashboard can be filtered by. */
export type FilterLists = Partial<Record<ListName, ServerList<Choice>>>;

const isBlock = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

/** The block and the field of a place such as "Leads_Statistics.Proposal.proposal_stage". */
function lookUp(counts: DashboardCounts, place: string) {
  const names = place.split('.');
  const field = names.pop()!;
  const block = names.reduce<unknown>((outer, name) => (isBlock(outer) ? outer[name] : undefined), counts);
  return isBlock(block) ? { value: block[field] } : undefined;
}

/** The id that a list is opened with, as it came. Without one in the reply the list is not narrowed. */
export function idAt(counts: DashboardCounts, place: string) {
  const value = lookUp(counts, place)?.value;
  return typeof value === 'string' || typeof value === 'number' ? value : undefined;
}

/** A value to show: `missing` while its whole block isn't there, nothing when only the value is. */
export function textAt(counts: DashboardCounts, place: string, missing: string) {
  const found = lookUp(counts, place);
  return found ? String(found.value ?? '') : missing;
}
