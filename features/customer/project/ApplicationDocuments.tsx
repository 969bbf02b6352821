import { StyleSheet } from 'react-native';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import { replace, returnTo } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import type { Id } from '#/core/values/Id';
import {
  type DocumentSlot,
  documentSlots,
  documentTitles,
  type ProjectDocumentSet,
  storedDocuments,
} from '#/domain/documents/applicationDocuments';
import { type SlotRow, Slots } from '#/ui/attachments/Slots';
import { useAttachments } from '#/ui/attachments/useAttachments';
import { Button } from '#/ui/controls/Button';
import { useForm } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { Loaded } from '#/ui/page/states';
import { useClose } from '#/ui/unsaved/useUnsavedWork';

/** Where the customer's slots differ from the work order's. */
const forCustomer: Partial<Record<DocumentSlot, Partial<SlotRow<DocumentSlot>>>> = {
  aadhar_card: { label: 'Aadhaar Card Front', xlsSelect: true },
  aadhar_card_back: { label: 'Aadhaar Card Back' },
  attached_pan: { label: 'PAN Card' },
};

/** The ten documents that a project's application needs from the customer. */
export function ApplicationDocuments({ route }: ScreenProps<'ApplicationDocuments'>) {
  const { proj_id } = route.params;
  const documents = useServerRecord<{ result?: ProjectDocumentSet }>(
    'getUploadDocuments',
    { proj_id: String(proj_id) },
    { refusalMeans: 'empty' },
  );
  return (
    <Loaded from={documents}>{({ result }) => <DocumentsForm projectId={proj_id} stored={result || {}} />}</Loaded>
  );
}

function DocumentsForm({ projectId, stored }: { projectId: Id; stored: ProjectDocumentSet }) {
  const titles = useForm(documentTitles(stored));
  const files = useAttachments(storedDocuments(stored));
  const close = useClose();

  async function submit() {
    const fields = { ...titles.values, project_id: String(projectId) };
    const outcome = await send('projectDocs', fields, { files: files.toSend() });
    if (!tell(outcome, { ok: null })) return;
    close(() => {
      if (!returnTo('ProjectDetails', { projectId })) replace('ProjectDetails', { projectId });
    });
  }

  return (
    <Screen footer={<Button title={t('submit')} onPress={submit} />}>
      <Card style={styles.slots}>
        <Slots files={files} rows={documentSlots(titles).map(row => ({ ...row, ...forCustomer[row.name] }))} />
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({ slots: { gap: 8 } });
