import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { t } from '#/core/i18n/translate';
import { AddImage } from '#/ui/attachments/AddImage';
import { useAttachments } from '#/ui/attachments/useAttachments';
import { DateField } from '#/ui/dates/DateField';
import { SignatureField } from '#/ui/drawing/SignatureField';
import { Fields } from '#/ui/form/Fields';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { useForm } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { Section } from '#/ui/page/Section';
import { Loaded } from '#/ui/page/states';
import {
  difficulties,
  type GedaRecord,
  gedaValues,
  inverter,
  readingDates,
  sections,
  solarMeter,
  toFields,
} from './geda';
import { Readings } from './Readings';
import { type ReportProps, useReport } from './report';
import { ReportForm } from './ReportForm';

/** The quarterly maintenance report for the state's energy agency. */
export function QmrGeda(props: ReportProps) {
  const report = useReport<GedaRecord>('getGedaData', props.projectId);
  return <Loaded from={report}>{({ result }) => <GedaForm {...props} record={result || {}} />}</Loaded>;
}

type Props = ReportProps & { record: GedaRecord };

function GedaForm({ projectId, record, onUnsaved, onSubmitted }: Props) {
  const form = useForm(gedaValues(record));
  const files = useAttachments(
    {
      consumer_signature: record.consumer_signature,
      technician_signature: record.technician_signature,
      rubber_stamp: typeof record.rubber_stamp === 'string' ? record.rubber_stamp : listOf(record.rubber_stamp),
    },
    { asks: false },
  );

  const unsaved = form.changed || files.hasFresh;
  useEffect(() => onUnsaved(unsaved), [onUnsaved, unsaved]);

  async function submit() {
    if (tell(await send('saveGedaData', toFields(projectId, form.values), { files: files.toSend() }))) onSubmitted();
  }

  return (
    <ReportForm
      title={t('quaterlyMaintenanceServicingReport')}
      subtitle={t('tobesubmittedonendofeachquarter')}
      onSubmit={submit}
    >
      {sections.map(({ title, rows }) => (
        <Section key={title} title={title} folds="closed">
          <Fields form={form} rows={rows} />
        </Section>
      ))}
      <Card style={styles.fields}>
        <Fields form={form} rows={difficulties} />
      </Card>
      <Section title={t('generationReadingGridMsg')} folds="closed">
        <Fields form={form} rows={readingDates} />
        <Readings
          title={t('meterReadingAtSolarMeter')}
          form={form}
          rows={solarMeter}
          stored={record.meter_difference}
        />
        <Readings title={t('solarGenerationReading')} form={form} rows={inverter} />
      </Section>
      <Card style={styles.fields}>
        <View style={styles.pair}>
          <View style={styles.half}>
            <FloatingTextInput label={t('consumerName')} autoCapitalize="words" {...form.text('name_consumer')} />
          </View>
          <View style={styles.half}>
            <FloatingTextInput label={t('technicianName')} autoCapitalize="words" {...form.text('name_technician')} />
          </View>
        </View>
        <View style={styles.pair}>
          <SignatureField
            title={t('consumerSignature')}
            type="Consumer Signature"
            {...files.slot('consumer_signature')}
          />
          <SignatureField
            title={t('technicianSignature')}
            type="Technician Signature"
            hint={t('technicianSignature')}
            {...files.slot('technician_signature')}
          />
        </View>
      </Card>
      <Card>
        <AddImage name={t('consumerRubberStamp')} cameraEnabled galleryEnabled {...files.slot('rubber_stamp', 3)} />
      </Card>
      <Card>
        <DateField label={t('date')} clearable {...form.choice('date')} />
      </Card>
    </ReportForm>
  );
}

const styles = StyleSheet.create({
  fields: { gap: 8 },
  pair: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
