import { listOf } from '#/core/api/listOf';
import { type FileMap, fileOnServer } from '#/core/files/fileRecord';
import { asText } from '#/core/values/conversions';
import { useAttachments } from '#/ui/attachments/useAttachments';
import type { Enquiry } from './values';

export const loanPapers = [
  { slot: 'self_attested_aadhaar', title: 'Aadhar Card Of Applicant' },
  { slot: 'self_attested_pan', title: 'Pan Card Of Applicant' },
  { slot: 'electricity_bill', title: 'Electricity Bill of Applicant' },
  { slot: 'dpr_doc', title: 'Project Proposal or Quotation' },
  { slot: 'bank_statement', title: 'Bank E-Statement' },
] as const;

type Paper = (typeof loanPapers)[number]['slot'];

const storedIn = (enquiry: Enquiry = {}) => ({
  ...(Object.fromEntries(loanPapers.map(({ slot }) => [slot, asText(enquiry[slot])])) as Record<Paper, string>),
  documents: listOf(enquiry.upload_document).map(({ file_name, title }) =>
    fileOnServer(asText(file_name), asText(title)),
  ),
});

/** The five loan papers and the named documents of a lead. */
export const usePapers = (enquiry?: Enquiry) => useAttachments(storedIn(enquiry));

export type Papers = ReturnType<typeof usePapers>;

/** The file parts of both calls. A new document keeps its number beside the stored ones, which aren't sent. */
export const filesOf = (papers: Papers): FileMap => ({
  ...papers.toSend(...loanPapers.map(({ slot }) => slot)),
  ...Object.fromEntries(papers.list('documents').map((file, index) => [`doc_file[${index}]`, file])),
});
