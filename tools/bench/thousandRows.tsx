import { registerRootComponent } from 'expo';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { PagedRows } from '#/core/api/usePagedList';
import { ProProjectDetailsCard } from '#/domain/projects/ProProjectDetailsCard';
import type { ProProject } from '#/domain/projects/rows';
import { PagedList } from '#/ui/lists/PagedList';

// A page for `npm run bench` alone: the installer's list with a thousand projects, each with its icons and its menu.
const categories = ['Residential', 'Industrial', 'Commercial', 'Government', 'Agriculture'];
const remark = { comment: 'Gate key is with the neighbour.', customers: 'Lata Verghis', created: '12-03-2026' };
const rows = Array.from({ length: 1000 }, (_, id): ProProject => ({
  id,
  name: `Rooftop plant ${id + 1}`,
  capacity: 3 + (id % 40),
  cus_type: categories[id % categories.length]!,
  stages: id % 3 ? 'Execution' : 'Site Survey',
  address: `Plot ${id + 1}, Canal Road, opposite the water tank, Sunvale`,
  inquiry_id: String(id + 1),
  lead_id: id,
  is_available_branch: 1,
  is_show_branch: 1,
  is_assign_project: 1,
  is_followup: 1,
  isFollowupCreated: id % 2,
  is_pv_module: Number(id % 3 > 0),
  inverter_info: { ProjectInfo: { is_online_status: id % 4 } },
  last_comments: id % 2 ? [] : [remark],
  projectcreator: 'Arjun Deshmane',
  proj_date: '12-03-2026',
  proj_time: '10:30 AM',
}));

const nothing = async () => {};
const list: PagedRows<ProProject> = {
  rows,
  first: undefined,
  loading: false,
  refreshing: false,
  loadingMore: false,
  page: 1,
  hasMore: false,
  problem: undefined,
  moreProblem: undefined,
  keyOf: row => row.id,
  remove: nothing,
  change: nothing,
  more: nothing,
  refresh: nothing,
  reload: nothing,
};

function ThousandRows() {
  return (
    <SafeAreaProvider>
      <PagedList list={list} renderItem={row => <ProProjectDetailsCard item={row} onPress={nothing} />} />
    </SafeAreaProvider>
  );
}

registerRootComponent(ThousandRows);
