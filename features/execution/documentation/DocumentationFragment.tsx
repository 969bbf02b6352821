import { StyleSheet, Text } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell, toast } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import { useRights } from '#/core/session/useRights';
import { whileLoading } from '#/core/store/whileLoading';
import { asText } from '#/core/values/conversions';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import { AddImage } from '#/ui/attachments/AddImage';
import { RadioChoice } from '#/ui/choices/RadioChoice';
import { Button } from '#/ui/controls/Button';
import { Fields } from '#/ui/form/Fields';
import { FixedField } from '#/ui/form/FixedField';
import { ReadOnly } from '#/ui/form/ReadOnly';
import { useForm } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { DetailRow } from '#/ui/page/DetailRow';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { Loaded } from '#/ui/page/states';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { LinkCard } from '../LinkCard';
import { DatesAndPosition } from './DatesAndPosition';
import { DetailLines } from './DetailLines';
import {
  documentationProblem,
  documentationValues,
  facts,
  gridPhases,
  type InstallationDocumentation,
  inverterRows,
  meters,
  moduleRows,
  toFields,
  type Values,
  voltageOf,
} from './documentation';
import { dbImageInsert, UploadServer } from './photoQueue';
import { type Group, type StoredPhotos, usePhotoGroups } from './usePhotoGroups';

type Reply = StoredPhotos & { result?: InstallationDocumentation | null };

/** What was installed, with its photos. They don't travel with the save: they wait in a queue on the device. */
export function DocumentationFragment({ projectId, permissions }: StageScreenParams<'projectId'>) {
  const project_id = String(projectId);
  const loaded = useServerRecord<Reply>('getInstallastion', { project_id }, { refusalMeans: 'empty' });
  const record = loaded.reply?.result || {};
  const installationId = asText(record.installer_id);
  const files = usePhotoGroups(project_id, loaded);

  async function save(values: Values) {
    const problem = documentationProblem(values);
    if (problem) return toast(problem);
    const outcome = await whileLoading(async () => {
      await dbImageInsert(
        project_id,
        installationId,
        files.picked('inverters'),
        files.picked('modules'),
        files.picked('others'),
      );
      return send('saveExecutionDocumentationDetails', toFields(project_id, values, record));
    });
    if (outcome.kind === 'ok' || outcome.kind === 'refused') void UploadServer();
    const saved = tell(outcome, { ok: 'Save Execution Documentation', refused: 'Not Execution Documentation Save' });
    // The first save may have made the installation, without whose id no file can be queued.
    if (saved && !installationId) void loaded.reload();
  }

  return (
    <Loaded from={loaded}>
      {() => (
        <DocumentationForm
          project={{ projectId: project_id, permissions }}
          record={record}
          files={files}
          onSave={save}
        />
      )}
    </Loaded>
  );
}

const saysGoingUp = (files: number) =>
  files === 1 ? '1 file is being uploaded.' : `${files} files are being uploaded.`;

const saysWaiting = (files: number) =>
  files === 1
    ? '1 file is not uploaded yet and goes with the next Save.'
    : `${files} files are not uploaded yet and go with the next Save.`;

type FormProps = {
  project: StageScreenParams<'projectId'>;
  record: InstallationDocumentation;
  files: ReturnType<typeof usePhotoGroups>;
  onSave: (values: Values) => Promise<void>;
};

function DocumentationForm({ project, record, files, onSave }: FormProps) {
  const { canWrite } = useRights(project.permissions);
  const form = useForm(documentationValues(record));
  const photos = (group: Group) => (
    <AddImage name="Upload PDF/Image" cameraEnabled galleryEnabled documentEnabled {...files.slot(group)} />
  );
  const footer = (canWrite || files.goingUp + files.waiting > 0) && (
    <>
      {files.goingUp > 0 && <Text style={[CommonStyles.medium, styles.waiting]}>{saysGoingUp(files.goingUp)}</Text>}
      {files.waiting > 0 && <Text style={[CommonStyles.medium, styles.waiting]}>{saysWaiting(files.waiting)}</Text>}
      {canWrite && <Button title={t('save')} onPress={() => onSave(form.values)} />}
    </>
  );

  return (
    <Screen footer={footer}>
      <ReadOnly when={!canWrite}>
        <Card>
          {facts.map(([label, field]) => (
            <DetailRow key={field} label={label} value={asText(record[field] || '')} />
          ))}
        </Card>
        <DatesAndPosition form={form} />
        {meters.map(({ title, rows }) => (
          <Section key={title} title={title}>
            <Fields form={form} rows={rows} />
          </Section>
        ))}
        <Section title="PV Modules">
          <Fields form={form} rows={moduleRows(record)} />
          <DetailLines of="m" lines={listOf(record.module_details)} project={project} />
          {photos('modules')}
        </Section>
        <Section title="Inverters">
          <Fields form={form} rows={inverterRows(record)} />
          <DetailLines of="i" lines={listOf(record.inverter_details)} project={project} />
          {photos('inverters')}
        </Section>
        <LinkCard
          title={t('otherSerialNumber')}
          onPress={() => push('SerialNumberScreen', { ...project, othersSerialNumberTittle: 'Others Serial Number.' })}
        />
        <Section title={t('grid')}>
          <RadioChoice
            label={t('connectivityLevelPhase')}
            choices={gridPhases}
            {...form.choice('connectivity_level_phase')}
          />
          <FixedField label={t('connectivityLevelPhase')} value={voltageOf(form.values)} />
          {photos('others')}
        </Section>
      </ReadOnly>
    </Screen>
  );
}

const styles = StyleSheet.create({ waiting: { textAlign: 'center' } });
