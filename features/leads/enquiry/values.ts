import type { ServerList } from '#/core/api/listOf';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { customerRules, ROOFTOP } from '#/domain/enquiries/enquiryForm';
import type { FollowUpRecord } from '#/domain/followUps/followUpRecord';
import { noPlaces } from '#/domain/places/places';
import { NO, YES } from '#/ui/choices/yesOrNo';
import { SQUARE_METRES } from '#/ui/form/AreaField';
import { type Form, required, type Rules } from '#/ui/form/useForm';
import type { LeadNote } from '../LeadNotes';

export type TaskRecord = { id: Id } & Partial<
  Record<
    | 'task_connect_name'
    | 'status'
    | 'category'
    | 'assign_user'
    | 'duration'
    | 'task_description'
    | 'user_comments'
    | 'task_date',
    string | null
  >
>;

/** A stored enquiry. Its single values come as numbers, texts or null. */
export type Enquiry = {
  upload_document?: ServerList<{ file_name?: string | null; title?: string | null }>;
  followup_list?: ServerList<FollowUpRecord>;
  task_list?: ServerList<TaskRecord>;
  allnotes?: ServerList<LeadNote>;
  [field: string]: unknown;
};

export const RESIDENTIAL = '3001';

/** What a new lead starts with. */
export const newLead = {
  name: '',
  mobile: '',
  email: '',
  capacity: '',
  pincode: '',
  ...noPlaces,
  loan: NO,

  category: RESIDENTIAL,
  commonMeter: NO,
  houses: '',
  enhancement: NO,
  existingCapacity: '',
  subsidy: '34001',
  scheme: '',
  leadType: '',
  businessModel: '',
  metering: '',
  priority: '',
  branch: '',
  projectType: ROOFTOP.id,
  address: '',
  latitude: '',
  longitude: '',
  status: 'open',
  source: '3',
  sourceText: '',
  remark: '',
  // What a choice shows as long as its list doesn't hold it.
  branchName: '',
  projectTypeName: ROOFTOP.name,
  statusName: 'Open',
  sourceName: 'Blind Visit',

  contractLoad: '',
  monthlyBill: '',
  consumption: '',
  acCapacity: '',
  area: '',
  areaUnit: SQUARE_METRES,
  distance: '',
  billVoltage: '',
  plantVoltage: '',
  consumerNumber: '',

  followUpCategory: '',
  timeSlot: '',
  followUpDate: '',
  followUpRemarks: '',
  taskCategory: '',
  assignee: '',
  taskStart: '',
  duration: '',
  durationUnit: '1',
  taskStatus: '',
  taskDescription: '',
};

export type LeadFormState = typeof newLead;
export type LeadForm = Form<LeadFormState>;

/** Where a stored enquiry holds the form's values. The follow-up and the task always start anew. */
const storedAs: Partial<Record<keyof LeadFormState, string>> = {
  name: 's_name',
  mobile: 's_mobile',
  email: 's_mail',
  capacity: 'pv_capacity',
  pincode: 'pincode_id',
  stateId: 'state_id',
  state: 'state',
  districtId: 'district_id',
  district: 'district',
  discomId: 'discom',
  discom: 'discom_name',
  category: 'category_id',
  houses: 'number_of_house',
  existingCapacity: 'existing_capacity',
  subsidy: 'is_subsidy',
  scheme: 'network',
  leadType: 'enquiry_type',
  businessModel: 'model_type',
  metering: 'metering',
  priority: 'priority',
  branch: 'branch_id',
  branchName: 'branch_name',
  projectType: 'project_type',
  projectTypeName: 'project_type_name',
  address: 'address',
  latitude: 'latitude',
  longitude: 'longitude',
  status: 'status',
  statusName: 'status_name',
  source: 'source',
  sourceName: 'source_name',
  sourceText: 'source_text',
  remark: 'remark',
  contractLoad: 'contract_load',
  monthlyBill: 'monthly_bill',
  consumption: 'avg_energy_consum',
  acCapacity: 'pv_ac_capacity',
  area: 'rooftop_area',
  areaUnit: 'area_type',
  distance: 'distance',
  billVoltage: 'volatageElectricityBill',
  plantVoltage: 'volatgeSolarPlant',
  consumerNumber: 'consumer_no',
};

const answerOf = (flag: unknown) => (asText(flag) === YES ? YES : NO);

export const fillFormFromEnquiry = (enquiry: Enquiry): LeadFormState => ({
  ...newLead,
  ...Object.fromEntries(Object.entries(storedAs).map(([name, field]) => [name, asText(enquiry[field])])),
  loan: answerOf(enquiry.loan_required),
  commonMeter: answerOf(enquiry.common_meter),
  enhancement: answerOf(enquiry.is_enhancement),
});

/** Only these four keep a lead from being sent; the other stars are marks alone. */
export const leadRules: Rules<LeadFormState> = {
  ...customerRules,
  pincode: required('Please enter Pincode'),
};
