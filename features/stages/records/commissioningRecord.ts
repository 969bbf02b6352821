import { saysOne } from '#/core/api/flags';
import type { ServerList } from '#/core/api/listOf';
import { asText, textsOf } from '#/core/values/conversions';
import { pdfOnly, photo, photoOrPdf, type SlotRow } from '#/ui/attachments/Slots';
import { filledTexts } from './filledTexts';

/** In the order of the request. */
const textNames = [
  'certificate_no',
  'latitude',
  'longitude',
  'project_complete_date',
  'warrantycard_date',
  'title1',
  'title2',
  'title3',
  'project_complete',
] as const;

/** In the order of the request. */
export const fileNames = [
  'certificate_photo',
  'site_photo',
  'joint_inspection_report',
  'self_certificate',
  'structure_report',
  'shadow_report',
  'module_data_sheet',
  'inverter_data_sheet',
  'meter_sealing_report',
  'dcr_certificate',
  'copy_of_invoice',
  'electrical_supervisor_license',
  'contractor_license',
  'work_completion_undertaking',
  'other1',
  'other2',
  'other3',
] as const;

type FileName = (typeof fileNames)[number];

/** Who can be called to inspect: `type` names them in a request, `key` in the record. */
export const authorities = [
  { label: 'Distribution Company', type: 'distribution_company', key: 'distribution_company' },
  { label: 'Cheif Electrical Inspector', type: 'chief_electrical_inspector', key: 'chief_electrical_ins' },
  { label: 'State Energy Nodal Agency', type: 'state_energy_nodal_agency', key: 'state_energy_nodal' },
] as const;

export type Authority = (typeof authorities)[number];

export type CommissioningRecord = { [Name in FileName | 'completion_report']?: string } & {
  [Name in (typeof textNames)[number] | 'canUploadShadow']?: string | number;
} & { [Name in Authority['key']]?: { request_date?: string } } & { CommissDocList?: ServerList<{ imageurl?: string }> };

export const commissioningValues = (record: CommissioningRecord) => ({
  ...filledTexts(textNames, record),
  project_complete: asText(record.project_complete),
});

export type CommissioningValues = ReturnType<typeof commissioningValues>;

/** The request of a save. Without `submit` the same operation answers with the record. */
export const toFields = (project_id: string, values: CommissioningValues) => ({
  project_id,
  ...textsOf(textNames, values),
  submit: '1',
});

const documents: SlotRow<FileName | 'extra'>[] = [
  { name: 'extra', label: 'Select Image', maxFiles: 6, ...photo },
  { name: 'certificate_photo', label: 'Commissioning Certificate Image', ...photo },
  { name: 'site_photo', label: 'Site Photo', ...photo },
  { name: 'shadow_report', label: 'Shadow Report', ...photoOrPdf },
  { name: 'joint_inspection_report', label: 'Joint Inspection Report', ...pdfOnly },
  { name: 'self_certificate', label: 'Self Certificate', ...photo },
  { name: 'structure_report', label: 'Structure Engineer Certificate', ...photo },
  { name: 'module_data_sheet', label: 'Module Data Sheet', ...photo },
  { name: 'inverter_data_sheet', label: 'Inverter Data Sheet', ...photo },
  { name: 'meter_sealing_report', label: 'Meter Sealing Report', ...photo },
  { name: 'dcr_certificate', label: 'DCR Certificate', ...photo },
  { name: 'copy_of_invoice', label: 'Copy of Invoice', ...photo },
  { name: 'electrical_supervisor_license', label: 'Electrical Supervisor License', ...photo },
  { name: 'contractor_license', label: 'Contractor License', ...photo },
  { name: 'work_completion_undertaking', label: 'Work Completion Undertaking', ...photo },
];

export const slotsOf = (record: CommissioningRecord) =>
  documents.filter(({ name }) => name !== 'shadow_report' || saysOne(record.canUploadShadow));

export const otherDocuments = ([1, 2, 3] as const).map(number => ({
  label: `Other Document ${number}`,
  slot: `other${number}` as const,
  title: `title${number}` as const,
}));
