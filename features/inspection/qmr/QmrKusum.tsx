import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { send } from '#/core/api/send';
import { tell, toastProblem } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import { useAttachments } from '#/ui/attachments/useAttachments';
import { SignatureField } from '#/ui/drawing/SignatureField';
import { Fields, rulesOf } from '#/ui/form/Fields';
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
  type Makes,
  technical,
  toFields,
} from './kusum';
import { type ReportProps, useReport } from './report';
import { ReportForm } from './ReportForm';

/** The quarterly report on a farmer's solar water pump under the PM-KUSUM-B scheme. */
export function QmrKusum(props: ReportProps) {
  const report = useReport<KusumRecord>('getKusumData', props.projectId);
  const makes: Makes = useServerRecord(
    'makelistBrevsolarFormTab2Details',
    { project_id: String(props.projectId) },
    { isList: true },
  );
  // After the first save the server's word that there is no report would stay on show.
  const onSaved = () => report.refusals.length > 0 && report.reload();
  return (
    <Loaded from={report}>
      {({ result }) => <KusumForm {...props} makes={makes} record={result || {}} onSaved={onSaved} />}
    </Loaded>
  );
}

type Props = ReportProps & { record: KusumRecord; makes: Makes; onSaved: () => unknown };

function KusumForm({ projectId, record, makes, onUnsaved, onSaved }: Props) {
  const form = useForm(kusumValues(record), rulesOf(beneficiary));
  const files = useAttachments({ beneficiary_signature: record.beneficiary_signature });

  const unsaved = form.changed || files.hasFresh;
  useEffect(() => onUnsaved(unsaved), [onUnsaved, unsaved]);

  async function submit() {
    const values = form.check();
    if (!values) return toastProblem(form.firstError());
    const outcome = await send('saveKusumData', toFields(projectId, values), { files: files.toSend() });
    if (!tell(outcome, { ok: null })) return;
    form.markSaved();
    files.markSent(...files.fresh('beneficiary_signature'));
    onSaved();
  }

  return (
    <ReportForm title={t('quarterlyInspection')} onSubmit={submit}>
      <Section title={t('detailsOfPhotovoltaic')} folds="closed">
        <Fields form={form} rows={installation} />
      </Section>
      <Section title={t('beneficiaryProfile')} folds="closed">
        <Fields form={form} rows={beneficiary} />
      </Section>
      <Section title={t('technicalDetails')} folds="closed">
        <Fields form={form} rows={technical(makes)} />
      </Section>
      <Section title={t('checkOfTheProduct')} folds="closed">
        <Fields form={form} rows={checks} />
      </Section>
      <Card style={styles.fields}>
        <Fields form={form} rows={findings} />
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
