/*
 * Turns the description of a section into a page and runs its load and save. The outer component
 * fetches the report and mounts the form once there is one, so the form's starting answers come
 * from the loaded record. Inside, `draw` picks a component for each block, and the questions and
 * fields write to one form; `save` runs the checks, builds the fields and sends them with the
 * photos. Photos are held apart from the form's answers, together with a list of those already
 * saved.
 */
import { memo, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { isOne } from '#/core/api/flags';
import { send } from '#/core/api/send';
import { tell, toast } from '#/core/api/tell';
import { t } from '#/core/i18n/translate';
import { useRights } from '#/core/session/useRights';
import { asText } from '#/core/values/conversions';
import { AddImage } from '#/ui/attachments/AddImage';
import { useAttachments } from '#/ui/attachments/useAttachments';
import { Button } from '#/ui/controls/Button';
import { Fields } from '#/ui/form/Fields';
import { ReadOnly } from '#/ui/form/ReadOnly';
import { useForm } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { Loaded } from '#/ui/page/states';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { useUnsavedWork } from '#/ui/unsaved/useUnsavedWork';
import { type InspectionReportData, type ReportParams, useInspection } from '../reports';
import { OptionCard } from './OptionCard';
import {
  type Answers,
  answersOf,
  type Block,
  each,
  type InspectionSection,
  type Question,
  storedRecord,
  toFields,
} from './section';

type Props = ReportParams & { section: InspectionSection };

/** One section of an inspection report: loads the report, shows the section's part of it and saves that alone. */
export function SectionScreen(props: Props) {
  const inspectionId = asText(props.inspectionId);
  const loads = Boolean(inspectionId || props.section.alwaysLoads);
  // Called before the early return, since hooks must run in the same order on each render; `loads`
  // tells it whether to ask.
  const saved = useInspection(inspectionId, loads);
  // Without an id and without `alwaysLoads`, the empty report makes the form open with the
  // section's first answers.
  if (!loads) return <SectionForm {...props} report={{}} />;
  return <Loaded from={saved}>{report => <SectionForm {...props} report={report} />}</Loaded>;
}

function SectionForm({ section, report, inspectionId, permissions }: Props & { report: InspectionReportData }) {
  const { canWrite } = useRights(permissions);
  // Saving takes both the right to write and an open report, whose `is_editable` has to be the
  // number 1: the text '1' offers no save.
  const saves = canWrite && isOne(report.is_editable);
  const stored = storedRecord(section, report);
  const form = useForm(answersOf(section, stored));

  const slots = section.blocks.flatMap(block => ('photo' in block ? block.photo : []));
  const files = useAttachments(
    each(slots, slot => asText(stored?.[slot])),
    { asks: false },
  );
  const photos = slots.flatMap(files.fresh).map(({ uri }) => uri);
  const [savedPhotos, setSavedPhotos] = useState<string[]>([]);
  // A new photo counts as unsaved until its uri is in the list of the last successful save.
  useUnsavedWork(saves && photos.some(uri => !savedPhotos.includes(uri)));

  async function save() {
    // Each check gives false or a message; the first message in their order is shown, and nothing
    // is sent.
    const problem = section.checks?.map(check => check(form.values)).find(Boolean);
    if (problem) return toast(problem);
    const fields = toFields(section, asText(inspectionId), form.values);
    const upload = slots.length ? files.toSend() : undefined;
    const outcome = await send('fetchInspectionDetailsRegistrationNumber', fields, { files: upload });
    // `photos` is the list from the render in which Save was pressed, so a photo added during the
    // sending still counts as unsaved. After a failure the old list stays.
    if (tell(outcome, { offline: section.offline })) setSavedPhotos(photos);
  }

  // A block's kind is told by a key that it alone has. A hidden block still takes up its index, so
  // the React keys of the blocks after it don't shift.
  function draw(block: Block, key: number) {
    const { values, change } = form;
    if ('question' in block) {
      const remark = block.remark && values[block.remark];
      return <QuestionCard key={key} asked={block} code={values[block.name]} remark={remark} onChange={change} />;
    }
    if ('Own' in block) return <block.Own key={key} form={form} />;
    if ('heading' in block) {
      return (
        <Text key={key} style={CommonStyles.titleBold} accessibilityRole="header">
          {block.heading}
        </Text>
      );
    }
    if ('photo' in block) {
      return (
        <Card key={key}>
          <AddImage name={block.title} cameraEnabled galleryEnabled {...files.slot(block.photo)} />
        </Card>
      );
    }
    if (block.when?.(values) === false) return null;
    return (
      <Card key={key} style={styles.fields}>
        {block.title && <Text style={CommonStyles.regularBold}>{block.title}</Text>}
        <Fields form={form} rows={block.rows} />
      </Card>
    );
  }

  return (
    <Screen footer={saves && <Button title={t('save')} onPress={save} />}>
      <ReadOnly when={!canWrite}>{section.blocks.map(draw)}</ReadOnly>
    </Screen>
  );
}

type QuestionProps = { asked: Question; code?: string; remark?: string; onChange: (changes: Answers) => void };

const QuestionCard = memo(function QuestionCard({ asked, code, remark = '', onChange }: QuestionProps) {
  const [first, second] = asked.options;
  const chosen = code === '1' ? first : code === '0' ? second : '';

  function change(option: string, remarks: string) {
    // Option and remark both come in with each change, and just the one that differs is written.
    // Otherwise a remark typed under an unanswered question would save '0', as '' isn't the first
    // option.
    if (option !== chosen) onChange({ [asked.name]: option === first ? '1' : '0' });
    if (asked.remark && remarks !== remark) onChange({ [asked.remark]: remarks });
  }

  return (
    <OptionCard
      question={asked.question}
      subQuestion={asked.subQuestion}
      option1={first}
      option2={second}
      optionValue={chosen}
      remarksLabel={asked.remark && t('remarks')}
      initialRemarks={remark}
      onOptionChange={change}
    />
  );
});

const styles = StyleSheet.create({ fields: { gap: 8 } });
