import { listOf } from '#/core/api/listOf';
import { type FileMap, fileOnServer, numberedFiles } from '#/core/files/fileRecord';
import { asText, textsOf } from '#/core/values/conversions';
import { loanPapersWith } from '#/domain/enquiries/enquiryForm';
import { photoOrPdf } from '#/ui/attachments/Slots';
import { useAttachments } from '#/ui/attachments/useAttachments';
import type { Enquiry } from './values';

export const loanPapers = loanPapersWith(photoOrPdf, 'Project Proposal or Quotation');

const loanSlots = loanPapers.map(({ name }) => name);

const storedIn = (enquiry: Enquiry = {}) => ({
  ...textsOf(loanSlots, enquiry as Record<string, unknown>),
  documents: listOf(enquiry.upload_document).map(({ file_name, title }) =>
    fileOnServer(asText(file_name), asText(title)),
  ),
});

/** The five loan papers and the named documents of a lead. */
export const usePapers = (enquiry?: Enquiry) => useAttachments(storedIn(enquiry));

export type Papers = ReturnType<typeof usePapers>;

/** The file parts of both calls. A new document keeps its number beside the stored ones, which aren't sent. */
export const filesOf = (papers: Papers): FileMap => ({
  ...papers.toSend(...loanSlots),
  ...numberedFiles('doc_file', papers.list('documents')),
});
