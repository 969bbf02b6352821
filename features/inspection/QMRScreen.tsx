import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { useRights } from '#/core/session/useRights';
import { ReadOnly } from '#/ui/form/ReadOnly';
import { TabBar } from '#/ui/page/TabBar';
import { colors } from '#/ui/theme/colors';
import { useUnsavedWork } from '#/ui/unsaved/useUnsavedWork';
import { QmrGeda } from './qmr/QmrGeda';
import { QmrKusum } from './qmr/QmrKusum';

const reports = [
  { id: 'qmrGeda', Report: QmrGeda },
  { id: 'qmrPmKusumB', Report: QmrKusum },
] as const;

type Id = (typeof reports)[number]['id'];

/**
 * A project's quarterly maintenance reports. Each loads when it is first shown, and keeps its entries behind the other.
 */
export function QMRScreen({ route }: ScreenProps<'QMRScreen'>) {
  const { projectId, permissions } = route.params;
  const { canWrite } = useRights(permissions);
  const [active, setActive] = useState<Id>('qmrGeda');
  const [opened, setOpened] = useState([active]);
  const [unsaved, setUnsaved] = useState<Id[]>([]);
  const close = useUnsavedWork(unsaved.length > 0);

  function mark(id: Id, isUnsaved: boolean) {
    setUnsaved(known => {
      if (known.includes(id) === isUnsaved) return known;
      return isUnsaved ? [...known, id] : known.filter(other => other !== id);
    });
  }

  function show(id: Id) {
    Keyboard.dismiss();
    setActive(id);
    if (!opened.includes(id)) setOpened([...opened, id]);
  }

  function finish(id: Id) {
    mark(id, false);
    const other = unsaved.find(one => one !== id);
    if (!other) return close();
    show(other);
    // It loads anew when it is shown again: its form would count as unsaved, and send its files a second time.
    setOpened([other]);
  }

  return (
    <View style={styles.page}>
      <TabBar grey tabs={reports.map(({ id }) => ({ id, text: t(id) }))} active={active} onChange={show} />
      {reports.map(
        ({ id, Report }) =>
          opened.includes(id) && (
            <View key={id} style={id === active ? styles.shown : styles.away}>
              <ReadOnly when={!canWrite}>
                <Report
                  projectId={projectId}
                  onUnsaved={isUnsaved => mark(id, isUnsaved)}
                  onSubmitted={() => finish(id)}
                />
              </ReadOnly>
            </View>
          ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.windowBackground },
  shown: { flex: 1 },
  away: { display: 'none' },
});
