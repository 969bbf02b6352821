import { send } from '#/core/api/send';
import type { Fields } from '#/core/api/signing';
import { messageOf, tell } from '#/core/api/tell';
import type { FileMap } from '#/core/files/fileRecord';
import { decimal } from '#/core/values/inputFilters';
import { required, type Rules } from '#/ui/form/useForm';

// What the forms for enquiries and for leads ask and do alike.

/** The project type with which they start. */
export const ROOFTOP = { id: '14001', name: 'Rooftop' };

export const capacityIn = decimal({ strip: true, leadingPoint: false });

/** What no enquiry can do without. */
export const customerRules: Rules<{ name: string; mobile: string; capacity: string }> = {
  name: required('Please enter your full name'),
  mobile: number => !/^\d{10}$/.test(number) && 'Invalid Phone number',
  capacity: required('Please enter capacity'),
};

/** Saves an enquiry and gives the server's reply; when it is not taken, the user is told why. */
export async function createEnquiry(fields: Fields, files: FileMap, success: string | null) {
  const outcome = await send('createEnquiry', fields, { files });
  const failed = messageOf(outcome) ?? 'An unexpected error occurred';
  return tell(outcome, { ok: success, failed }) ? outcome.reply : undefined;
}
