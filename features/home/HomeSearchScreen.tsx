import { useState } from 'react';
import { usePagedList } from '#/core/api/usePagedList';
import { openByName } from '#/core/navigation/navigation';
import { isPro } from '#/core/session/isPro';
import { useUser } from '#/core/store/useStore';
import { BasicProjectCard } from '#/domain/projects/BasicProjectCard';
import { ProProjectDetailsCard } from '#/domain/projects/ProProjectDetailsCard';
import type { BasicProject, ProProject } from '#/domain/projects/rows';
import { PagedList } from '#/ui/lists/PagedList';
import { SearchHeader } from '#/ui/lists/SearchHeader';
import { Screen } from '#/ui/page/Screen';
import { Notice } from '#/ui/page/states';

/** Finds projects by name: those of the company for its staff, their own for everyone else. */
export function HomeSearchScreen() {
  const [text, setText] = useState('');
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
      <SearchHeader searchValue={text} onSearch={setText} onSubmitEditing={searchNow} />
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
