import { StyleSheet, View } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import { returnTo } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { keys } from '#/core/storage/deviceKeys';
import { asText } from '#/core/values/conversions';
import { choiceOf } from '#/ui/choices/choices';
import { FilterForm } from '#/ui/filters/FilterForm';
import type { FilterGroup } from '#/ui/filters/groups';
import { SheetScreen } from '#/ui/overlays/SheetScreen';
import { subjectChoices, TicketListBy, type TicketSubject } from './tickets';

type Filters = { subject: string; listBy: string };

const groupsOf = (subjects: TicketSubject[]): FilterGroup<keyof Filters>[] => [
  { key: 'subject', label: t('subject'), title: t('selectSubject'), choices: subjectChoices(subjects) },
  { key: 'listBy', label: t('listBy'), choices: TicketListBy, inView: true },
];

/** Narrows the help desk's list to a subject and a status. */
export function HelpDeskBottomSheet({ route }: ScreenProps<'HelpDeskBottomSheet'>) {
  const { filterId, selectedSubject } = route.params ?? {};
  const offered = useServerRecord<{ result?: TicketSubject[] }>(
    'getTicketsSubjects',
    { random: keys.random },
    { okWhen: 'result', isList: true },
  );
  const subjects = listOf(offered.reply?.result);

  function done({ subject, listBy }: Filters) {
    returnTo('HelpDeskScreen', {
      filterIdBottom: choiceOf(TicketListBy, listBy)?.id,
      // The subject in force stays when the subjects have not come.
      selectedSubjectBottomSheet: subject ? (choiceOf(subjects, subject) ?? selectedSubject) : undefined,
    });
  }

  return (
    <SheetScreen title={t('filterBy')}>
      <View style={styles.form}>
        <FilterForm
          inSheet
          groups={groupsOf(subjects)}
          from={offered}
          filters={{ subject: asText(selectedSubject?.id), listBy: asText(filterId) }}
          onDone={done}
        />
      </View>
    </SheetScreen>
  );
}

const styles = StyleSheet.create({ form: { margin: -16 } }); // the form brings its own margins
