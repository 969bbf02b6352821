/*
 * Collects a subject, a comment and an optional photo or PDF, and sends them as a new ticket for
 * the project in the route. The subjects come from the server when the screen opens. submit checks
 * the form, sends it and closes the screen on success; after a refusal or failure everything
 * entered stays for another try.
 */
import { StyleSheet } from 'react-native';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { AddImage } from '#/ui/attachments/AddImage';
import { photoOrPdf } from '#/ui/attachments/Slots';
import { useAttachments } from '#/ui/attachments/useAttachments';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { Button } from '#/ui/controls/Button';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { required, useForm } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { TryAgainBar } from '#/ui/page/states';
import { useClose } from '#/ui/unsaved/useUnsavedWork';
import { subjectChoices, type TicketSubject } from './tickets';

/** Opens a new ticket for a project. */
export function RaiseComplaint({ route }: ScreenProps<'RaiseComplaint'>) {
  const subjects = useServerRecord<{ result?: TicketSubject[] }>(
    'getSubjectList',
    { random: 'st7jk' },
    { isList: true },
  );
  // The subject starts as an empty string, which the required rule rejects until one is chosen.
  const form = useForm({ subject_id: '', comment: '' }, { subject_id: required('Please select a subject') });
  const files = useAttachments({ file: undefined });
  const close = useClose();

  // form.check returns nothing when a rule fails, and then no request is made. The project id
  // comes first, followed by subject_id and comment in the order in which useForm declares them.
  // tell reports the outcome, and its result decides whether the screen closes.
  async function submit() {
    const values = form.check();
    if (!values) return;
    const fields = { project_id: String(route.params.projectId), ...values };
    if (tell(await send('generateTicket', fields, { files: files.toSend() }))) close();
  }

  return (
    <Screen footer={<Button title={t('submit')} onPress={submit} />}>
      {subjects.problem ? <TryAgainBar problem={subjects.problem} onPress={subjects.reload} /> : null}
      <Card style={styles.fields}>
        <ChoiceField
          label={t('subject')}
          title={t('subject')}
          choices={subjectChoices(subjects.reply?.result)}
          from={subjects}
          {...form.choice('subject_id')}
        />
        <FloatingTextInput label="Comment" required multiline {...form.text('comment')} />
        <AddImage name={t('uploadDocument')} {...photoOrPdf} {...files.slot('file')} />
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({ fields: { gap: 8 } });
