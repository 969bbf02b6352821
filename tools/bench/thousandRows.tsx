import { registerRootComponent } from 'expo';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { PagedRows } from '#/core/api/usePagedList';
import { PagedList } from '#/ui/PagedList';
import { ProjectCard } from '#/ui/ProjectCard';

// A page for `npm run bench` alone: the list of every list screen, with a thousand projects in it.
const categories = ['Residential', 'Industrial', 'Commercial', 'Government', 'Agriculture'];
const rows = Array.from({ length: 1000 }, (_, id) => ({
  id,
  name: `Rooftop plant ${id + 1}`,
  capacity: 3 + (id % 40),
  category: categories[id % categories.length]!,
  stage: id % 3 ? 'Installation' : 'Site survey',
  address: `Plot ${id + 1}, Canal Road, opposite the water tank, Sunvale`,
}));

const nothing = async () => {};
const list: PagedRows<(typeof rows)[number]> = {
  rows,
  first: undefined,
  loading: false,
  refreshing: false,
  loadingMore: false,
  hasMore: false,
  problem: undefined,
  more: nothing,
  refresh: nothing,
  reload: nothing,
};

function ThousandRows() {
  return (
    <SafeAreaProvider>
      <PagedList list={list} renderItem={row => <ProjectCard {...row} onPress={nothing} footer={<Text>12 March</Text>} />} />
    </SafeAreaProvider>
  );
}

registerRootComponent(ThousandRows);
