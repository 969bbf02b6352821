import { t } from '#/core/i18n/translate';
import { asText, textsOf } from '#/core/values/conversions';
import { stripping } from '#/core/values/inputFilters';
import { EmailVerification } from '#/core/values/validators';
import { photoOrPdf } from '#/ui/attachments/Slots';
import type { FieldRow } from '#/ui/form/Fields';
import { required } from '#/ui/form/useForm';

const slot = <Name extends string>(name: Name, label: string) => ({ name, label, ...photoOrPdf });

// The server's names don't follow the labels.
export const documentParts = [
  {
    title: t('part1'),
    slots: [
      slot('self_attested_aadhaar', t('aadharCardOfApplicant')),
      slot('self_attested_pan', t('panCardOfApplicant')),
      slot('electricity_bill', t('electricityOfApplicant')),
      slot('dpr_doc', t('projectPraposalEPC')),
      slot('bank_statement', t('bankEStatement')),
    ],
  },
  {
    title: 'Part 2',
    slots: [
      slot('sanction_letter', t('discomOrGedaRegistrationLetter')),
      slot('margin_money_receipt', t('paymentProofofAdvancefromApplicantToInstaller')),
      slot('PIPO', t('customerApprovedPiOrPo')),
      slot('PIUO', t('uploadAnyOtherDocument')),
    ],
  },
];

export const fileNames = documentParts.flatMap(({ slots }) => slots.map(({ name }) => name));

export type SolarLoanRecord = {
  name?: string;
  email?: string;
  mobile?: string;
  city?: string;
  is_eligible?: unknown;
  /** Where the loan goes on, once the server knows. */
  link?: string;
  doc?: { [Name in (typeof fileNames)[number]]?: string };
};

export const loanValues = (record: SolarLoanRecord) => ({
  ...textsOf(['name', 'email', 'city'], record),
  mobile: asText(record.mobile).trim(),
});

type Values = ReturnType<typeof loanValues>;

const filled = required(t('requiredField'));

export const contactRows: FieldRow<Values>[] = [
  { name: 'name', label: t('name'), required: true, autoCapitalize: 'words', rule: filled },
  {
    name: 'email',
    label: t('emailAddress'),
    input: 'email',
    required: true,
    rule: text => (EmailVerification(text) ? filled(text) : 'Enter Valid Email'),
  },
  {
    name: 'mobile',
    label: t('mobileNumber'),
    input: 'mobile',
    required: true,
    rule: text => text.length !== 10 && 'Enter Valid Mobile Number',
  },
  { name: 'city', label: t('city'), required: true, filter: stripping(/[^A-Za-z\s]/), rule: filled },
];

export const toFields = (project_id: string, { name, email, mobile, city }: Values) => ({
  project_id,
  name,
  email,
  mobile,
  city,
  need_loan: '1',
});
