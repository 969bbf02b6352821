import { useState } from 'react';
import { isSet } from '#/core/api/flags';
import { listOf } from '#/core/api/listOf';
import { useLastKnown } from '#/core/api/useLastKnown';
import { useOnReturn } from '#/core/api/useOnReturn';
import { usePagedList } from '#/core/api/usePagedList';
import { useSearch } from '#/core/api/useSearch';
import { open, push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import type { ProjectDrillDown } from '#/domain/projects/listParams';
import { assignBranch } from '#/domain/projects/projectMenu';
import { ProProjectDetailsCard } from '#/domain/projects/ProProjectDetailsCard';
import type { ProProject } from '#/domain/projects/rows';
import { useListFilter } from '#/domain/projects/useListFilter';
import { type Choice, choicesOfTexts, sameId, textOf } from '#/ui/choices/choices';
import { FloatingButton } from '#/ui/controls/FloatingButton';
import type { IconName } from '#/ui/controls/Icon';
import { filterFields } from '#/ui/filters/serverGroups';
import { PagedList } from '#/ui/lists/PagedList';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { TotalsLine } from '#/ui/lists/TotalsLine';
import { FollowUpTopBar } from '#/ui/page/FollowUpTopBar';
import { Screen } from '#/ui/page/Screen';
import { TabBar } from '#/ui/page/TabBar';
import { useHeader } from '#/ui/page/useHeader';
import { FloatingPills, Pill } from './FloatingPills';
import { flagsOf, modeOf, type Tab, tabs } from './modes';
import { type RoundChoice, RoundChoiceSheet } from './RoundChoiceSheet';

type Reply = { projectTypeArr?: Choice[]; total_project_and_capacity?: string };

const tabChoices = choicesOfTexts(tabs);

const typeIcons: Record<string, IconName | undefined> = {
  1: 'view-grid-outline',
  2: 'progress-wrench',
  3: 'file-document-outline',
  4: 'solar-panel',
};

const waysToCreate: RoundChoice[] = [
  { text: 'By Lead', icon: 'account-plus-outline', onPress: () => push('CreateNewEnquiry', { isEditLead: 0 }) },
  {
    text: 'By Site Survey',
    icon: 'map-marker-radius-outline',
    onPress: () => push('GetAreaScreen', { isFromEdit: false, isFromAdd: false }),
  },
];

const drillDownFields = ({ projectStage, orderConfirmId, datalogger }: ProjectDrillDown) =>
  Object.fromEntries(
    Object.entries({ project_status: projectStage, workorder_status: orderConfirmId, data_logger: datalogger })
      .map(([name, value]) => [name, asText(value)])
      .filter(([, value]) => value),
  );

/** The company's leads and projects. Other screens open it in a mode, to have a project picked for them. */
export function ProjectsListScreen({ route, fromBottomTabNavigator }: ScreenProps<'ProjectsListScreen'>) {
  const { isFrom, selectedFilters, filterListResponse, ...given } = route.params ?? {};
  const { projectStage, orderConfirmId, datalogger, dashboradMyLeadsIDs } = given;
  const mode = modeOf(isFrom);
  const startTab = mode.tab ?? (dashboradMyLeadsIDs ? 'Leads' : undefined);

  const [tab, setTab] = useState<Tab>(startTab ?? 'Projects');
  const [type, setType] = useState<Choice>({ id: 1, text: 'All' });
  const [round, setRound] = useState(0); // a tap on what is chosen already loads again too
  const [sheet, setSheet] = useState<'type' | 'create'>();
  const search = useSearch(500);

  const list = usePagedList<ProProject, Reply>(
    'getProProjects',
    page => ({
      page,
      tabSelected: tab,
      project_filter_type: String(type.id),
      proj_name: search.text,
      ...flagsOf(mode),
      ...filterFields(selectedFilters),
      ...drillDownFields(given),
    }),
    // Going back to the start tab loads by itself.
    { okWhen: 'result', onFocus: tab === (startTab ?? tab), pullClears: search, round },
  );
  useOnReturn(() => setTab(startTab ?? tab));
  const types = listOf(useLastKnown(list.first?.projectTypeArr));

  const onFilterPress = useListFilter(
    { random: 'XYZ', ...flagsOf(mode) },
    {
      returned: filterListResponse,
      loadingMore: list.loadingMore,
      params: { isFrom: 'ProjectsListScreen', projectStage, orderConfirmId, datalogger, dashboradMyLeadsIDs },
    },
  );
  useHeader({
    title: fromBottomTabNavigator ? 'My Projects' : tab,
    right: <FollowUpTopBar filterIcon="filter-outline" onFilterPress={onFilterPress} />,
  });

  function handleTabChange(next: Choice['id']) {
    setTab(next as Tab);
    search.clear();
    setRound(round + 1);
  }

  function chooseType(next: Choice) {
    setType(next);
    setRound(round + 1);
  }

  const handleNavigation = (project: ProProject) =>
    isSet(project.is_available_branch) ? open(modeOf(isFrom).row(project)) : assignBranch(project);

  return (
    <Screen scroll={false}>
      <TabBar tabs={tabChoices} active={tab} onChange={handleTabChange} />
      <SearchBarComponent {...search.bar} />
      <TotalsLine text={list.first?.total_project_and_capacity} />
      <PagedList
        list={list}
        renderItem={project => <ProProjectDetailsCard item={project} onPress={() => handleNavigation(project)} />}
      />
      <FloatingPills besidePlus>
        <Pill
          title="Map View"
          icon="map-marker-outline"
          onPress={() => push('MapViewForMyProjects', { projectList: list.rows, isFrom })}
        />
        {tab === 'Projects' && <Pill title={textOf(type)} icon="filter-variant" onPress={() => setSheet('type')} />}
      </FloatingPills>
      <FloatingButton label="Create new project" onPress={() => setSheet('create')} />
      <RoundChoiceSheet
        title="Intrested in Project Type?"
        line="Select your project type"
        choices={types.map(each => ({
          text: textOf(each),
          icon: typeIcons[each.id],
          chosen: sameId(each.id, type.id),
          onPress: () => chooseType(each),
        }))}
        open={sheet === 'type'}
        onClose={() => setSheet(undefined)}
      />
      <RoundChoiceSheet
        title="Create New Project?"
        line="Select any one option from below"
        choices={waysToCreate}
        open={sheet === 'create'}
        onClose={() => setSheet(undefined)}
      />
    </Screen>
  );
}
