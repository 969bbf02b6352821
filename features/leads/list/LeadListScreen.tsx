import { useState } from 'react';
import { isOn, isSet } from '#/core/api/flags';
import { usePagedList } from '#/core/api/usePagedList';
import { useSearch } from '#/core/api/useSearch';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { useUser } from '#/core/store/useStore';
import { asText } from '#/core/values/conversions';
import { assignBranch } from '#/domain/projects/projectMenu';
import { ProProjectDetailsCard } from '#/domain/projects/ProProjectDetailsCard';
import type { ProProject } from '#/domain/projects/rows';
import { useListFilter } from '#/domain/projects/useListFilter';
import { FloatingButton } from '#/ui/controls/FloatingButton';
import { PagedList } from '#/ui/lists/PagedList';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { TotalsLine } from '#/ui/lists/TotalsLine';
import { FollowUpTopBar } from '#/ui/page/FollowUpTopBar';
import { Screen } from '#/ui/page/Screen';
import { TabBar } from '#/ui/page/TabBar';
import { useHeader } from '#/ui/page/useHeader';
import { leadFields, noQuickLinks } from './leadFields';
import { type InstallerProjectLead, QuorviLeadsItem } from './QuorviLeadsItem';

const tabs = [
  { id: 'own', text: t('myLeads') },
  { id: 'offered', text: t('quorviLeads') },
] as const;

type Tab = (typeof tabs)[number]['id'];

function openLead(lead: ProProject) {
  if (!isSet(lead.is_available_branch)) return assignBranch(lead);
  push('ProjectDashBoard', { PROJECT_ID: lead.id, projectName: lead.name, isInquiry: lead.inquiry_id, isFrom: '' });
}

const drawLead = (lead: ProProject) => <ProProjectDetailsCard item={lead} onPress={() => openLead(lead)} />;

/** The company's own leads, and those that the platform offers it. */
export function LeadListScreen({ route }: ScreenProps<'LeadListScreen'>) {
  const params = route.params ?? {};
  const mayAdd = isOn(useUser()?.MobileDashboardModulePermission?.Permission?.lead?.CANADD);
  const search = useSearch();
  // A tap on a tab starts its list anew, a pull starts both.
  const [{ tab, round, pulled }, setView] = useState({
    tab: (params.isQuorviLeads ? 'offered' : 'own') as Tab,
    round: 0,
    pulled: false,
  });
  const showsOwn = tab === 'own';

  const leads = usePagedList<ProProject>('getProProjects', page => leadFields(page, search.text, params), {
    when: showsOwn || pulled,
    onFocus: showsOwn,
    round,
  });
  const offers = usePagedList<InstallerProjectLead>(
    'getInstallerProjectLead',
    page => ({ page, type: asText(params.dashboradMyQuorviLeadsIDs) }),
    { when: !showsOwn || pulled, round },
  );

  function showTab(next: Tab) {
    if (next === 'own') search.clear();
    setView({ tab: next, round: round + 1, pulled: false });
  }

  async function refresh() {
    search.clear();
    setView({ tab, round: round + 1, pulled: true });
  }

  const { dashboradFilterIDs, dataloggerDashboardLead, dashboradMyLeadsIDs } = params;
  const openFilter = useListFilter(
    { random: 'XYZ', ...noQuickLinks },
    {
      returned: params.filterListResponse,
      loadingMore: leads.loadingMore,
      params: { isFrom: 'LeadListScreen', dashboradFilterIDs, dataloggerDashboardLead, dashboradMyLeadsIDs },
    },
  );
  useHeader({ right: showsOwn && <FollowUpTopBar filterIcon="filter-outline" onFilterPress={openFilter} /> });

  const total = asText(showsOwn ? leads.first?.total_project_and_capacity : offers.first?.total_lead_and_capacity);
  const whyNone = (!leads.first?.result && leads.first?.msg) || undefined;
  const onChanged = offers.reload;
  return (
    <Screen scroll={false}>
      <TabBar tabs={tabs} active={tab} onChange={showTab} />
      {showsOwn && <SearchBarComponent {...search.bar} />}
      <TotalsLine text={total} />
      {showsOwn ? (
        <PagedList key="own" list={{ ...leads, refresh }} emptyText={whyNone} renderItem={drawLead} />
      ) : (
        <PagedList
          key="offered"
          list={{ ...offers, refresh }}
          renderItem={offer => <QuorviLeadsItem offer={offer} onChanged={onChanged} />}
        />
      )}
      {showsOwn && mayAdd && <FloatingButton label="Create lead" onPress={() => push('CreateNewEnquiry')} />}
    </Screen>
  );
}
