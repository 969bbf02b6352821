import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { sendEach } from '#/core/api/sendEach';
import { toast } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { untilCancelled } from '#/core/store/whileLoading';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { AddImage } from '#/ui/attachments/AddImage';
import { useAttachments } from '#/ui/attachments/useAttachments';
import { Button } from '#/ui/controls/Button';
import { ReadOnly } from '#/ui/form/ReadOnly';
import { useForm } from '#/ui/form/useForm';
import { Section } from '#/ui/page/Section';
import { Loaded } from '#/ui/page/states';
import { useClose } from '#/ui/unsaved/useUnsavedWork';
import { signaturesToSend, Signers } from '../fields/Signers';

type Medium = Partial<Record<'type' | 'url' | 'video_url' | 'name' | 'title', string | null>>;
type Props = { projectId: Id; canWrite: boolean };

/** The photos, videos and signatures that the server keeps of a project's survey. */
export function SurveyMedia(props: Props) {
  const media = useServerRecord<{ result?: { upload_image?: Medium[] } }>(
    'summaryDocs',
    { project_id: String(props.projectId) },
    { refusalMeans: 'empty', isList: true },
  );
  return (
    <Section title="Site Photos & Videos">
      <Loaded from={media}>{({ result }) => <MediaForm {...props} stored={listOf(result?.upload_image)} />}</Loaded>
    </Section>
  );
}

const slots = ['image', 'video', 'customer_signature', 'surveyor_signature'] as const;

function MediaForm({ projectId, canWrite, stored }: Props & { stored: Medium[] }) {
  const project_id = String(projectId);
  const all = (kind: string) => stored.filter(({ type }) => type === kind);
  const [customer, surveyor] = [all('customer_signature').at(-1), all('surveyor_signature').at(-1)];
  const signers = useForm({
    customer_name: asText(customer?.name),
    customer_designation: asText(customer?.title),
    surveyer_name: asText(surveyor?.name),
    designation: asText(surveyor?.title),
  });
  const files = useAttachments({
    image: all('image').map(({ url }) => url),
    video: all('video').map(({ video_url }) => video_url),
    customer_signature: customer?.url,
    surveyor_signature: surveyor?.url,
  });
  const close = useClose();

  async function uploadEach(kind: 'image' | 'video') {
    const { left } = await sendEach(
      'summaryDocs',
      files.fresh(kind),
      (file, index) => ({ fields: { project_id, doc_title: file.name }, files: { [`${kind}_${index + 1}`]: file } }),
      { onAccepted: files.markSent },
    );
    return left.length === 0;
  }

  const signersSent = useRef(false);
  async function uploadSignatures() {
    const drawn = [...files.fresh('customer_signature'), ...files.fresh('surveyor_signature')];
    if (signersSent.current && !signers.changed && !drawn.length) return true;
    const outcome = await send('summaryDocs', { project_id, ...signers.values }, { files: signaturesToSend(files) });
    if (outcome.kind !== 'ok') return false;
    signersSent.current = true;
    signers.markSaved();
    files.markSent(...drawn);
    return true;
  }

  async function uploadAllMedia() {
    const allAccepted = await untilCancelled(async cancelled => {
      const photos = await uploadEach('image');
      const videos = !cancelled.aborted && (await uploadEach('video'));
      const signatures = !cancelled.aborted && (await uploadSignatures());
      return photos && videos && signatures;
    });
    toast(allAccepted ? 'All files uploaded successfully!' : 'Something went wrong while uploading.');
    if (allAccepted) close();
  }

  return (
    <ReadOnly when={!canWrite}>
      <AddImage name="Photos" cameraEnabled galleryEnabled {...files.slot('image', 5)} />
      <AddImage name="Videos" cameraEnabled galleryEnabled videoEnabled {...files.slot('video', 3)} />
      <Signers form={signers} files={files} />
      {canWrite && slots.some(slot => files.list(slot).length > 0) && (
        <Button title="Upload" look="quiet" onPress={uploadAllMedia} style={styles.upload} />
      )}
    </ReadOnly>
  );
}

const styles = StyleSheet.create({ upload: { marginTop: 12 } });
