import { EmailVerification } from '#/core/values/validators';
import { type Choice, choiceOf } from '#/ui/choices/choices';
import type { Party } from './address';

/** Unlike the installers' forms, the back office takes a "0" in the thirteenth place. */
export const GSTIN_PATTERN = /^\d{2}[A-Z]{5}\d{4}[A-Z][A-Z\d]Z[A-Z\d]$/;

/** Whether a picker has something to show for an id: the name that came with it, or an entry of its list. */
export const isShown = (id: string, name: string, choices: Choice[]) => Boolean(id && (name || choiceOf(choices, id)));

/** What the pre-enquiry form and the enquiry form both check at "Submit". */
export const partyRules = (states: Choice[]) => ({
  stateId: (id: string, { state }: Party) => !isShown(id, state, states) && 'State is required.',
  mobile: (mobile: string) => mobile.length !== 10 && 'Mobile number must be 10 digits.',
  email: (email: string) => !EmailVerification(email) && 'Invalid email address.',
  gst: (gst: string) => gst !== '' && !GSTIN_PATTERN.test(gst) && 'Invalid Gst',
});
