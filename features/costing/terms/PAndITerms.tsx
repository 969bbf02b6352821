import { StyleSheet } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { textsOf } from '#/core/values/conversions';
import { Button } from '#/ui/controls/Button';
import { type FieldRow, Fields } from '#/ui/form/Fields';
import { useForm } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { Loaded } from '#/ui/page/states';
import type { TabProps } from './TabProps';

type PiTerms = Record<
  'dated' | 'dispatch_doc_no' | 'delivery_note_date' | 'dispatch_through' | 'destination' | 'terms_of_delivery',
  string
>;

const rows: FieldRow<PiTerms>[] = [
  { name: 'dated', label: 'Dated', input: 'date' },
  { name: 'dispatch_doc_no', label: 'Dispatch Doc No.', input: 'number', maxLength: 10 },
  { name: 'delivery_note_date', label: 'Delivery Note Date', input: 'date' },
  { name: 'dispatch_through', label: 'Dispatched Through', maxLength: 15 },
  { name: 'destination', label: 'Destination', maxLength: 15 },
  { name: 'terms_of_delivery', label: 'Terms of Delivery', maxLength: 15 },
];

const toFields = (project_id: string, terms: PiTerms) => ({
  project_id,
  piandinvoicetermsDate: terms.dated,
  dispatch_doc_no: terms.dispatch_doc_no,
  delivery_note_date: terms.delivery_note_date,
  dispatch_through: terms.dispatch_through,
  destination: terms.destination,
  pi_invoice_tc: terms.terms_of_delivery,
});

/** The terms of dispatch that stand on the proforma invoice and the invoice. */
export function PAndITerms(props: TabProps) {
  // Any answer without an entry is the server's way to say that there are none yet.
  const record = useServerRecord<{ result?: { pi_details?: Partial<PiTerms>[] } }>(
    'getPiInvoice',
    { project_id: props.project_id },
    { okWhen: 'result', refusalMeans: 'empty' },
  );
  const onSaved = () => record.refusals.length > 0 && record.reload();
  return (
    <Loaded from={record}>
      {({ result }) => <PiForm {...props} stored={listOf(result?.pi_details)[0]} onSaved={onSaved} />}
    </Loaded>
  );
}

type FormProps = TabProps & { stored?: Partial<PiTerms>; onSaved: () => unknown };

function PiForm({ project_id, canWrite, stored, onSaved }: FormProps) {
  const form = useForm(
    textsOf(
      rows.map(({ name }) => name),
      stored,
    ),
  );

  async function submit() {
    if (tell(await send('savePiInvoicedetails', toFields(project_id, form.values)))) onSaved();
  }

  return (
    <Screen onSubmit={canWrite ? submit : undefined} footer={canWrite && <Button title="Submit" onPress={submit} />}>
      <Card style={styles.fields}>
        <Fields form={form} rows={rows} />
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({ fields: { gap: 8 } });
