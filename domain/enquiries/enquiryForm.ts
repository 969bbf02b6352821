import { send } from '#/core/api/send';
import type { Fields } from '#/core/api/signing';
import { messageOf, tell } from '#/core/api/tell';
import type { FileMap } from '#/core/files/fileRecord';
import type { AddressRecord } from '#/core/geo/addressRecord';
import { asText } from '#/core/values/conversions';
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

/** What a place that is picked on the map fills in. */
export const siteAt = ({ formattedAddress, latitude, longitude }: AddressRecord) => ({
  address: asText(formattedAddress),
  latitude: asText(latitude),
  longitude: asText(longitude),
});

/** The papers for a solar loan, in the order of the upload. Each form has its own words for the proposal. */
export const loanPapersWith = <Sources extends object>(sources: Sources, proposal: string) =>
  [
    { name: 'self_attested_aadhaar', label: 'Aadhar Card Of Applicant', ...sources },
    { name: 'self_attested_pan', label: 'Pan Card Of Applicant', ...sources },
    { name: 'electricity_bill', label: 'Electricity Bill of Applicant', ...sources },
    { name: 'dpr_doc', label: proposal, ...sources },
    { name: 'bank_statement', label: 'Bank E-Statement', ...sources },
  ] as const;

/** Saves an enquiry and gives the server's reply; when it is not taken, the user is told why. */
export async function createEnquiry(fields: Fields, files: FileMap, success: string | null) {
  const outcome = await send('createEnquiry', fields, { files });
  const failed = messageOf(outcome) ?? 'An unexpected error occurred';
  return tell(outcome, { ok: success, failed }) ? outcome.reply : undefined;
}
