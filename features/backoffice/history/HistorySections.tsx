import { isOne } from '#/core/api/flags';
import { listOf } from '#/core/api/listOf';
import { FigureRow } from '#/ui/page/FigureRow';
import { Section } from '#/ui/page/Section';
import { Block } from '../Block';
import { Footnote } from '../Footnote';
import { Table } from '../Table';
import {
  byLine,
  enquiryFacts,
  type EnquiryHistoryRecord,
  type Fact,
  type HistoryDocumentLine,
  lineFacts,
  logFacts,
} from './history';

const productColumns = [
  { title: 'Product Name', wide: true },
  { title: 'Quantity (Nos.)' },
  { title: 'Quoted Price (₹)', highlighted: true },
];
const approvalColumns = [{ title: 'Approved By' }, { title: 'Approved Date' }];

/** The enquiry, and as much of what followed it as the server has to show. */
export function HistorySections({ record }: { record: EnquiryHistoryRecord }) {
  const enquiry = record.enquiry_detail || {};
  const invoiceLines = listOf(record.pi_details);
  const log = listOf(record.order_log);
  // What holds for a whole invoice or log stands in its first row.
  const [invoice = {}] = invoiceLines;
  const logChange = byLine(log[0]?.modified_by, log[0]?.modified);
  return (
    <>
      <Section title="Enquiry Detail" note={byLine(enquiry.created_by, enquiry.created)} folds="closed">
        <Facts facts={enquiryFacts(enquiry)} />
        <Table
          columns={productColumns}
          rows={listOf(enquiry.products).map(product => [product.product_name, product.quantity, product.quoted_price])}
        />
        <Footnote right={byLine(enquiry.modified_by, enquiry.modified)} />
      </Section>
      {isOne(record.is_pi_show) && <DocumentLines title="PI Detail" lines={invoiceLines} />}
      {isOne(record.is_quotation_show) && (
        <DocumentLines title="Quotation Detail" lines={listOf(record.quotation_details)} />
      )}
      {isOne(record.is_pi_show) && (
        <Section title="PI Approved Detail" note={byLine(invoice.created_by, invoice.created)} folds="closed">
          <Table columns={approvalColumns} rows={[[invoice.approved_by, invoice.approved_date]]} />
          <Footnote right={byLine(invoice.approved_by, invoice.approved_date)} />
        </Section>
      )}
      {isOne(record.is_order_confirm_detail) && (
        <Section title="Order Confirm Detail" note={logChange} folds="closed">
          <Blocks blocks={log.map(logFacts)} />
          <Footnote right={logChange} />
        </Section>
      )}
    </>
  );
}

const DocumentLines = ({ title, lines }: { title: string; lines: HistoryDocumentLine[] }) => (
  <Section title={title} note={byLine(lines[0]?.created_by, lines[0]?.created)} folds="closed">
    <Blocks blocks={lines.map(lineFacts)} />
  </Section>
);

const Blocks = ({ blocks }: { blocks: Fact[][] }) =>
  blocks.map((facts, index) => (
    <Block key={index}>
      <Facts facts={facts} />
    </Block>
  ));

const Facts = ({ facts }: { facts: Fact[] }) =>
  facts.map(([label, value, highlighted]) => <FigureRow key={label} {...{ label, value, highlighted }} />);
