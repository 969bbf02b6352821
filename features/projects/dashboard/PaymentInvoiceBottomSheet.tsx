/*
 * Asks for a kind and a date and downloads one of two project documents. The flag in the route
 * picks an entry of documents, which supplies the title, the kinds, the field of the stored date
 * and the download function, so the sheet itself has no branches for them. The stored date comes
 * from the project's dashboard record and serves until the user picks another.
 */
import { useState } from 'react';
import { downloadReport } from '#/core/files/documents';
import type { ScreenProps } from '#/core/navigation/screens';
import { today } from '#/core/values/dates';
import type { Id } from '#/core/values/Id';
import { reportName } from '#/domain/projects/reportName';
import { RadioChoice } from '#/ui/choices/RadioChoice';
import { Button } from '#/ui/controls/Button';
import { DateField } from '#/ui/dates/DateField';
import { SheetScreen } from '#/ui/overlays/SheetScreen';
import { TryAgainBar } from '#/ui/page/states';
import { useProjectDashboard } from './dashboard';

const downloadProjectInvoice = (id: Id, piselect: string, date: string) =>
  downloadReport(
    'PaymentInvoicedatesave',
    { projectid: String(id), piselect, date },
    reportName('ProjectInvoice_report_', id),
  );

const downloadDPRReport = (id: Id, is_draft: string, date: string) =>
  downloadReport('downloadDPR', { project_id: String(id), is_draft, date }, reportName('DPR_report_', id));

/**
 * Both download functions take the same arguments, so the sheet can call either. A kind's id is
 * sent as it stands: "0" for a final DPR goes out as is_draft "0". Both lists need an id "1",
 * because the sheet starts with that one selected.
 */
const documents = {
  paymentInvoice: {
    title: 'Payment Invoice',
    kinds: [
      { id: '1', text: 'Government' },
      { id: '2', text: 'Customer' },
    ],
    storedDate: 'payment_invoice_date' as const,
    download: downloadProjectInvoice,
  },
  dpr: {
    title: 'DPR Report',
    kinds: [
      { id: '1', text: 'Draft' },
      { id: '0', text: 'Final' },
    ],
    storedDate: 'dpr_report_date' as const,
    download: downloadDPRReport,
  },
};

/** Downloads a project's payment invoice or its DPR report for a day. */
export function PaymentInvoiceBottomSheet({ route }: ScreenProps<'PaymentInvoiceBottomSheet'>) {
  const { projectId, isFrom, flag } = route.params;
  const { title, kinds, storedDate, download } = documents[flag];
  const dashboard = useProjectDashboard(projectId, isFrom);
  const [kind, setKind] = useState('1');
  const [picked, setPicked] = useState('');
  const [tried, setTried] = useState(false);
  // A picked date wins over the stored one. While the dashboard is loading, or when it holds no
  // date, this is an empty text and nothing can be downloaded.
  const date = picked || dashboard.reply?.result?.[storedDate] || '';

  // Download without a date just sets tried, which brings up the error; the error goes as soon as
  // there is a date, though tried stays set.
  return (
    <SheetScreen
      title={title}
      closeOnBackdrop={false}
      footer={<Button title="Download" onPress={() => (date ? download(projectId, kind, date) : setTried(true))} />}
    >
      {dashboard.problem ? <TryAgainBar problem={dashboard.problem} onPress={dashboard.reload} /> : null}
      <RadioChoice choices={kinds} value={kind} onChange={setKind} />
      <DateField
        label="Date"
        value={date}
        onChange={setPicked}
        min={today()}
        error={tried && !date ? 'Please select a Date' : undefined}
      />
    </SheetScreen>
  );
}
