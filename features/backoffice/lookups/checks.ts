import { EmailVerification } from '#/core/values/validators';

/** Unlike the installers' forms, the back office takes a "0" in the thirteenth place. */
export const GSTIN_PATTERN = /^\d{2}[A-Z]{5}\d{4}[A-Z][A-Z\d]Z[A-Z\d]$/;

/** What the pre-enquiry form and the enquiry form both check at "Submit". */
export const partyRules = {
  stateId: (id: string) => !id && 'State is required.',
  mobile: (mobile: string) => mobile.length !== 10 && 'Mobile number must be 10 digits.',
  email: (email: string) => !EmailVerification(email) && 'Invalid email address.',
  gst: (gst: string) => gst !== '' && !GSTIN_PATTERN.test(gst) && 'Invalid Gst',
};
