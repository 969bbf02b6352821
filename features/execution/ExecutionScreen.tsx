import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { TabBar } from '#/ui/page/TabBar';
import { colors } from '#/ui/theme/colors';
import { useMayLeave } from '#/ui/unsaved/useUnsavedWork';
import { AssignTaskFragment } from './checklists/AssignTaskFragment';
import { InstallationFragment } from './checklists/InstallationFragment';
import { DocumentationFragment } from './documentation/DocumentationFragment';

const tabs = [
  { id: 'Installation', text: t('installation') },
  { id: 'Documentation', text: t('documentation') },
  { id: 'AssignTask', text: t('assignTask') },
] as const;

/** The execution of a project. Only the tab on show exists, so each loads anew when it is chosen. */
export function ExecutionScreen({ route }: ScreenProps<'ExecutionScreen'>) {
  const { activeFragment = 'Installation', ...project } = route.params;
  const [active, setActive] = useState(activeFragment);
  const mayLeave = useMayLeave();

  async function show(tab: typeof active) {
    if (tab !== active && (await mayLeave())) setActive(tab);
  }

  return (
    <View style={styles.page}>
      <TabBar grey tabs={tabs} active={active} onChange={show} />
      {active === 'Installation' && <InstallationFragment {...project} />}
      {active === 'Documentation' && <DocumentationFragment {...project} />}
      {active === 'AssignTask' && <AssignTaskFragment {...project} />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.windowBackground } });
