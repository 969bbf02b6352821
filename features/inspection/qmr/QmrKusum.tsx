import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { listOf, type ServerList } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell, toast } from '#/core/api/tell';
import { type ServerRecord, useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import { useAttachments } from '#/ui/attachments/useAttachments';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import type { Choice } from '#/ui/choices/choices';
import { SignatureField } from '#/ui/drawing/SignatureField';
import { useForm } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { Section } from '#/ui/page/Section';
import { Loaded } from '#/ui/page/states';
import {
  beneficiary,
  checks,
  findings,
  installation,
  type KusumRecord,
  kusumValues,
  mobileProblem,
  modules,
  pump,
  toFields,
} from './kusum';
import { type ReportProps, useReport } from './report';
import { ReportFields } from './ReportFields';
import { ReportForm } from './ReportForm';

type Makes = ServerRecord<{ data?: ServerList<Choice> }>;

/** The quarterly report on a farmer's solar water pump under the PM-KUSUM-B scheme. */
export function QmrKusum(props: ReportProps) {
  const report = useReport<KusumRecord>('getKusumData', props.projectId);
  const makes: Makes = useServerRecord('makelistBrevsolarFormTab2Details', { project_id: String(props.projectId) });
  return (
    <Loaded from={report}>
      {({ type, msg, result }) => (
        <KusumForm {...props} makes={makes} record={result ?? {}} notice={type === 'ok' ? undefined : msg} />
      )}
    </Loaded>
  );
}

type Props = ReportProps & { record: KusumRecord; makes: Makes; notice?: string };

function KusumForm({ projectId, record, makes, notice, onUnsaved }: Props) {
  const form = useForm(kusumValues(record), { beneficiary_mobile_no: mobileProblem });
  const files = useAttachments({ beneficiary_signature: record.beneficiary_signature });

  const unsaved = form.changed || files.hasFresh;
  useEffect(() => onUnsaved(unsaved), [onUnsaved, unsaved]);

  async function submit() {
    if (!form.check()) return toast(form.firstError());
    if (!tell(await send('saveKusumData', toFields(projectId, form.values), { files: files.toSend() }))) return;
    form.markSaved();
    files.markSent(...files.fresh('beneficiary_signature'));
  }

  return (
    <ReportForm title={t('quarterlyInspection')} notice={notice} onSubmit={submit}>
      <Section title={t('detailsOfPhotovoltaic')} folds="closed">
        <ReportFields form={form} rows={installation} />
      </Section>
      <Section title={t('beneficiaryProfile')} folds="closed">
        <ReportFields form={form} rows={beneficiary} />
      </Section>
      <Section title={t('technicalDetails')} folds="closed">
        <ReportFields form={form} rows={modules} />
        <ChoiceField
          label="Make"
          title={t('selectMake')}
          choices={listOf(makes.reply?.data)}
          from={makes}
          {...form.choice('module_make')}
        />
        <ReportFields form={form} rows={pump} />
      </Section>
      <Section title={t('checkOfTheProduct')} folds="closed">
        <ReportFields form={form} rows={checks} />
      </Section>
      <Card style={styles.fields}>
        <ReportFields form={form} rows={findings} />
      </Card>
      <SignatureField
        title={t('consumerSignature')}
        type="Consumer Signature"
        {...files.slot('beneficiary_signature')}
      />
    </ReportForm>
  );
}

const styles = StyleSheet.create({ fields: { gap: 8 } });
