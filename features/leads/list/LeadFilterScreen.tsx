import { listOf } from '#/core/api/listOf';
import { useServerRecord } from '#/core/api/useServerRecord';
import type { ScreenProps } from '#/core/navigation/screens';
import type { Choice } from '#/ui/choices/choices';
import { FilterForm } from '#/ui/filters/FilterForm';
import { emptied, type FilterGroup } from '#/ui/filters/groups';
import { useHandBack } from '#/ui/filters/useHandBack';

const choices = [
  { key: 'commonMeter', label: 'Common Meter', title: 'CommonMeter', list: 'comman_meter_list' },
  { key: 'network', label: 'Network', list: 'network_list' },
  { key: 'branch', label: 'Branch', list: 'branch_list' },
  { key: 'status', label: 'Status', list: 'lead_status_list' },
  { key: 'coWorker', label: 'Co-Worker', title: 'CoWorker', list: 'co_workers' },
  { key: 'category', label: 'Category', list: 'category_list' },
  { key: 'sgLead', label: 'SG Lead', title: 'SGLead', list: 'sg_lead_list' },
  { key: 'followUp', label: 'Follow Up', title: 'FollowUp', list: 'followup_list' },
  { key: 'projectType', label: 'Project Type', title: 'ProjectType', list: 'project_type' },
] as const;

export type LeadFilters = Record<(typeof choices)[number]['key'] | 'minCapacity' | 'maxCapacity', string>;

/** Composes a filter for a list of leads. It always starts empty; other keys of the caller's record pass through. */
export function LeadFilterScreen({ route }: ScreenProps<'LeadFilterScreen'>) {
  const { FILTERS, onGoBack } = route.params;
  const handBack = useHandBack(onGoBack);
  const lists = useServerRecord<{ result?: Record<string, Choice[]> }>(
    'solarQuoteDropDown',
    { random: 'XYZ' },
    { okWhen: 'result', isList: true },
  );
  const groups: FilterGroup<keyof LeadFilters>[] = [
    ...choices.map(({ list, ...group }) => ({ ...group, choices: listOf(lists.reply?.result?.[list]) })),
    { key: 'minCapacity', label: 'Min Capacity(kW)', kind: 'text' },
    { key: 'maxCapacity', label: 'Max Capacity(kW)', kind: 'text' },
  ];

  return (
    <FilterForm groups={groups} from={lists} filters={emptied(groups, FILTERS as LeadFilters)} onDone={handBack} />
  );
}
