import type { ServerList } from '#/core/api/listOf';
import { t } from '#/core/i18n/translate';
import { asText } from '#/core/values/conversions';
import { photo, photoOrPdf, type SlotRow } from '#/ui/attachments/Slots';
import type { Form } from '#/ui/form/useForm';

type Address = string | null;

/** The documents of a project's application as the server keeps them. Staff and customer work on the same set. */
export type ProjectDocumentSet = {
  profile?: Address;
  aadhar?: Address;
  aadhar_back?: Address;
  pan?: Address;
  ebill?: Address;
  ownership?: Address;
  authletter?: Address;
  other_docs?: ServerList<{ url?: Address; title?: string | null }>;
};

// Not through `listOf`: an empty entry keeps the place of its slot.
const other = ({ other_docs }: ProjectDocumentSet, place: number) => (other_docs ? other_docs[place] : undefined);

/** For `useAttachments`: the stored files under the names, and in the order, in which new ones are sent. */
export const storedDocuments = (set: ProjectDocumentSet) => ({
  profile_image: set.profile,
  aadhar_card: set.aadhar,
  aadhar_card_back: set.aadhar_back,
  attached_pan: set.pan,
  electricity_bill: set.ebill,
  ownership_doc: set.ownership,
  authorization_letter: set.authletter,
  others1: other(set, 0)?.url,
  others2: other(set, 1)?.url,
  others3: other(set, 2)?.url,
});

/** For `useForm`: the names of the three other documents. */
export const documentTitles = (set: ProjectDocumentSet) => ({
  doc_title1: asText(other(set, 0)?.title),
  doc_title2: asText(other(set, 1)?.title),
  doc_title3: asText(other(set, 2)?.title),
});

export type DocumentSlot = keyof ReturnType<typeof storedDocuments>;
export type DocumentTitles = ReturnType<typeof documentTitles>;

/** For `Slots`: the ten slots, with the names of the other documents kept in `titles`. */
export function documentSlots(titles: Pick<Form<DocumentTitles>, 'values' | 'set'>): SlotRow<DocumentSlot>[] {
  const named = (title: keyof DocumentTitles) => ({
    ...photoOrPdf,
    textInputRequired: true,
    textInputLabel: 'Document Name',
    textInputValue: titles.values[title],
    onChangeText: titles.set[title],
  });
  return [
    { name: 'profile_image', label: t('passportSizePhoto'), ...photo },
    { name: 'aadhar_card', label: t('aadharCardFront'), ...photoOrPdf },
    { name: 'aadhar_card_back', label: t('aadharCardBack'), ...photoOrPdf },
    { name: 'attached_pan', label: t('panCard'), ...photoOrPdf },
    { name: 'electricity_bill', label: t('electricityBill'), ...photoOrPdf },
    { name: 'ownership_doc', label: t('houseOwnershipDocument'), ...photoOrPdf },
    { name: 'authorization_letter', label: t('authorizationLetter'), ...photoOrPdf },
    { name: 'others1', label: t('otherDocument1'), ...named('doc_title1') },
    { name: 'others2', label: t('otherDocument2'), ...named('doc_title2') },
    { name: 'others3', label: t('otherDocument3'), ...named('doc_title3') },
  ];
}
