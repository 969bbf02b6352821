import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { usePagedList } from '#/core/api/usePagedList';
import { openByName } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { isPro } from '#/core/session/isPro';
import { useUser } from '#/core/store/useStore';
import { BasicProjectCard } from '#/domain/projects/BasicProjectCard';
import { ProProjectDetailsCard } from '#/domain/projects/ProProjectDetailsCard';
import type { BasicProject, ProProject } from '#/domain/projects/rows';
import { IconButton } from '#/ui/controls/IconButton';
import { PagedList } from '#/ui/lists/PagedList';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { Screen } from '#/ui/page/Screen';
import { Notice } from '#/ui/page/states';
import { colors } from '#/ui/theme/colors';

/** Finds projects by name: those of the company for its staff, their own for everyone else. */
export function HomeSearchScreen({ navigation }: ScreenProps<'HomeSearchScreen'>) {
  const [text, setText] = useState('');
  const { top } = useSafeAreaInsets();
  const isStaff = isPro(useUser());

  // What was searched for last. It stays on show while another text is typed.
  const [{ proj_name, round }, setSearch] = useState({ proj_name: '', round: 0 });
  const searchNow = () => text.trim() && setSearch({ proj_name: text, round: round + 1 });
  const found = usePagedList<ProProject & BasicProject>(
    isStaff ? 'getProProjects' : 'projectList', // each answers rows of its own kind
    page => ({ page, proj_name }),
    { round, when: round > 0, okWhen: isStaff ? 'result' : 'ok' },
  );

  return (
    <Screen scroll={false}>
      <View style={[styles.bar, { paddingTop: top }]}>
        <IconButton icon="arrow-left" label="Go back" color={colors.white} onPress={() => navigation.goBack()} />
        <View style={styles.search}>
          <SearchBarComponent searchValue={text} onSearch={setText} onSubmitEditing={searchNow} autoFocus />
        </View>
      </View>
      {text && round ? (
        <PagedList
          list={found}
          renderItem={project => (isStaff ? <CompanyProject project={project} /> : <OwnProject project={project} />)}
        />
      ) : (
        <Notice icon="text-search" text="Type a project's name and press search" />
      )}
    </Screen>
  );
}

const CompanyProject = ({ project }: { project: ProProject }) => (
  <ProProjectDetailsCard
    item={project}
    iconsVisible={false}
    onPress={() => openByName('ProjectDashBoard', { PROJECT_ID: project.id })}
  />
);

const OwnProject = ({ project }: { project: BasicProject }) => (
  <BasicProjectCard project={project} onPress={() => openByName('ProjectDetails', { projectId: project.id })} />
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingLeft: 6, backgroundColor: colors.primary },
  search: { flex: 1, marginLeft: -12, marginVertical: -2 }, // beside the arrow, not at the page's edge
});
