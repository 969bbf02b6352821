import { useState } from 'react';
import { send } from '#/core/api/send';
import { tell, toast } from '#/core/api/tell';
import { whileLoading } from '#/core/store/whileLoading';
import { asText } from '#/core/values/conversions';
import { createEnquiry } from '#/domain/enquiries/enquiryForm';
import { useClose } from '#/ui/unsaved/useUnsavedWork';
import { NO_LEAD } from '../inputs';
import { filesOf, type Papers } from './papers';
import { enquiryLeadPayload } from './payload';
import type { LeadForm, LeadFormState } from './values';

/** What "Submit" does: it saves the enquiry, then makes the lead of it. */
export function useSubmitLead(form: LeadForm, papers: Papers, editedId?: string) {
  // Once the server has the enquiry, a further try changes that one and makes no second.
  const [enquiryId, setEnquiryId] = useState(editedId);
  const close = useClose();

  async function sendBoth(values: LeadFormState) {
    const fields = enquiryLeadPayload(values, papers.list('documents'));
    const files = filesOf(papers);
    const known = enquiryId ? { ...fields, inquiry_id: enquiryId } : fields;
    const enquiry = await createEnquiry(known, files, null);
    if (!enquiry) return;

    const inquiry_id = asText(enquiry.inquiry_id);
    if (!inquiry_id) return toast(NO_LEAD);
    setEnquiryId(inquiry_id);
    const lead = await send('addLead', { is_proceed: '1', inquiry_id, ...fields }, { files });
    if (tell(lead, { failed: NO_LEAD })) close();
  }

  return async function submit() {
    const values = form.check();
    if (!values) return toast('please enter important fields');
    if (papers.fresh('documents').some(({ description }) => !description)) return toast('Enter Image description');
    await whileLoading(() => sendBoth(values));
  };
}
