import { listOf } from '#/core/api/listOf';
import { asText } from '#/core/values/conversions';
import type { DocumentHeader, DocumentLists, DocumentRow } from './document';

/** The two pickers that every document has. */
export const paymentRows = (header: DocumentHeader, lists: DocumentLists) =>
  ({
    bank: {
      name: 'bank_master_id',
      label: 'Bank Detail',
      required: true,
      input: 'choice',
      choices: listOf(lists.reply?.bank_list),
      from: lists,
      shown: asText(header.bank_name),
    },
    mode: {
      name: 'payment_term_id',
      label: 'Mode of Payment',
      title: 'Select Mode Of Payment',
      input: 'choice',
      choices: listOf(lists.reply?.payment_mode),
      from: lists,
      shown: asText(header.payment_term_data),
    },
  }) satisfies Record<string, DocumentRow>;
