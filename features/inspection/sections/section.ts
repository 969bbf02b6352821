import type { ComponentType } from 'react';
import { t } from '#/core/i18n/translate';
import { asText } from '#/core/values/conversions';
import type { FieldRow } from '#/ui/form/Fields';
import type { Form } from '#/ui/form/useForm';

/** What a section holds, by the server's keys. A key that the stored record lacks has no value, and isn't sent. */
export type Answers = Record<string, string | undefined>;

/** A question with two options, of which the first is saved as "1" and the second as "0". */
export type Question = {
  question: string;
  subQuestion?: string;
  options: [string, string];
  name: string;
  remark?: string;
};

/** One part of a section's page. */
export type Block =
  | Question
  | { title?: string; rows: FieldRow<Answers>[]; when?: (answers: Answers) => boolean }
  | { title: string; photo: string }
  | { heading: string }
  | { Own: ComponentType<{ form: Form<Answers> }> };

/** What is wrong with the answers, if anything is. */
export type Check = (answers: Answers) => string | false;

export type StoredRecord = Record<string, unknown>;

/** One section of an inspection report. */
export type InspectionSection = {
  tab_id: string;
  /** The field in which its record is saved and comes back. */
  field: string;
  /** The answers of a section that was never saved. Their order is that of the record. */
  first: () => Answers;
  blocks: Block[];
  /** In the order in which they are made. */
  checks?: Check[];
  /** What to hold otherwise than the stored record has it. */
  read?: (answers: Answers, stored: StoredRecord) => Answers;
  /** The record to save, where it isn't the answers as they stand. */
  write?: (answers: Answers) => object;
  /** A stored record without any key counts as saved. */
  mayBeStoredEmpty?: boolean;
  /** Asks for the report even without its id. */
  alwaysLoads?: boolean;
  /** What to say of a save without a network, in place of the usual. */
  offline?: string;
};

export const okOrNot: Question['options'] = [t('ok'), t('notOk')];
export const yesOrNo: Question['options'] = [t('yes'), t('no')];

/** A question whose remark is saved under its name and "_remark". */
export const question = (text: string, name: string, more: Partial<Question> = {}): Question => ({
  question: text,
  name,
  options: okOrNot,
  remark: `${name}_remark`,
  ...more,
});

export const remarksRow = (name: string): FieldRow<Answers> => ({ name, label: t('remarks') });
export const numberRow = (name: string, label: string): FieldRow<Answers> => ({ name, label, input: 'number' });

/** The keys of the remarks on these answers. */
export const remarksOn = (names: string[]) => names.map(name => `${name}_remark`);

/** These keys with a value for each: one for all, or what a function makes of the key. */
export const each = <Value>(names: string[], value: Value | ((name: string) => Value)) =>
  Object.fromEntries(names.map(name => [name, value instanceof Function ? value(name) : value]));

/** These answers as "1" or "0": whatever isn't the first option counts as the second. */
export const firstOrSecond = (names: string[], answers: Answers) =>
  each(names, name => (answers[name] === '1' ? '1' : '0'));

/** Fails for an empty value. */
export const given =
  (name: string, message: string): Check =>
  answers =>
    !answers[name] && message;

/** Fails for blanks, too. */
export const typed =
  (name: string, message: string): Check =>
  answers =>
    !answers[name]?.trim() && message;

/** The section's record in a saved report; none when the section was never saved. */
export function storedRecord({ field, mayBeStoredEmpty }: InspectionSection, report: StoredRecord) {
  const record = report[field];
  const isRecord = typeof record === 'object' && record !== null && !Array.isArray(record);
  return isRecord && (mayBeStoredEmpty || Object.keys(record).length > 0) ? (record as StoredRecord) : undefined;
}

/** The answers with which a section opens. Stored numbers become texts, so that they compare with the choices. */
export function answersOf({ first, read }: InspectionSection, stored?: StoredRecord): Answers {
  if (!stored) return first();
  const answers = each(Object.keys(first()), name => (name in stored ? asText(stored[name]) : undefined));
  return { ...answers, ...read?.(answers, stored) };
}

export const toFields = ({ field, tab_id, write }: InspectionSection, inspection_id: string, answers: Answers) => ({
  inspection_id,
  [field]: JSON.stringify(write?.(answers) ?? answers),
  tab_id,
});
