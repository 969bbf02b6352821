import { registerRootComponent } from 'expo';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { PagedRows } from '#/core/api/usePagedList';
import { ProjectCard } from '#/domain/projects/ProjectCard';
import { CallButton } from '#/ui/controls/CallButton';
import { EmailButton } from '#/ui/controls/EmailButton';
import { PagedList } from '#/ui/lists/PagedList';
import { CustomImageComponent } from '#/ui/viewers/CustomImageComponent';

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

const picture = `${window.location.origin}/pages/pictures/banner-track.png`;
const photo = <CustomImageComponent source={picture} fit="cover" style={{ width: 56, height: 56, borderRadius: 8 }} />;
const footer = (
  <>
    <Text>12 March</Text>
    <CallButton phoneNumber="" />
    <EmailButton email="" />
  </>
);

const nothing = async () => {};
const list: PagedRows<(typeof rows)[number]> = {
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
      <PagedList
        list={list}
        renderItem={row => <ProjectCard {...row} onPress={nothing} corner={photo} footer={footer} />}
      />
    </SafeAreaProvider>
  );
}

registerRootComponent(ThousandRows);
