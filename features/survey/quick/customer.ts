import type { AddressRecord } from '#/core/geo/addressRecord';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { stripping } from '#/core/values/inputFilters';
import { EmailVerification } from '#/core/values/validators';
import { siteCategories } from '#/domain/categories/CategoryTiles';
import { noPlaces } from '#/domain/places/places';
import { choiceOf } from '#/ui/choices/choices';
import { type FieldRow, rulesOf } from '#/ui/form/Fields';
import { required } from '#/ui/form/useForm';
import type { SurveyToStore } from '../saved/store';

const newCustomer = (place: AddressRecord | undefined) => ({
  selectedCategory: '3001',
  customerName: '',
  mobileNo: '',
  email: '',
  consumerNo: '',
  consumerName: '',
  address: place?.formattedAddress ?? '',
  place,
  ...noPlaces,
  state: place?.state ?? '',
});

type Values = ReturnType<typeof newCustomer>;

// A survey's row lacks the name on the bill and the names of its places. It is corrected only while the app runs.
const submitted = new Map<string, Values>();

export const rememberCustomer = (surveyId: Id, values: Values) => void submitted.set(String(surveyId), values);

/** The page's first values. A survey that `waits` already shows its customer, since saving replaces them. */
export const customerValues = (site: AddressRecord | undefined, surveyId: Id, waits: boolean) =>
  (waits && submitted.get(String(surveyId))) || newCustomer(site);

export const customerFields: FieldRow<Values>[] = [
  {
    name: 'customerName',
    label: 'Customer Name',
    autoCapitalize: 'words',
    required: true,
    rule: required('Please enter the customer name'),
  },
  {
    name: 'mobileNo',
    label: 'Mobile Number',
    input: 'mobile',
    required: true,
    rule: number => number.length !== 10 && 'Enter Valid Phone Number',
  },
  { name: 'email', label: 'Email', input: 'email', rule: email => !EmailVerification(email) && 'Enter Valid Email' },
  { name: 'consumerNo', label: 'Consumer No', filter: stripping(/[^A-Za-z0-9\s]/) },
  { name: 'consumerName', label: 'Consumer Name as Per Electricity Bill', autoCapitalize: 'words' },
];

export const customerRules = { ...rulesOf(customerFields), address: required('Enter Address') };

/** What the pages after this one know of the customer. */
export const toCustomerDetails = (values: Values, surveyorName: string) => ({
  customerName: values.customerName,
  selectedCategoryName: choiceOf(siteCategories, values.selectedCategory)?.name ?? '',
  selectedCategory: values.selectedCategory,
  mobileNo: values.mobileNo,
  email: values.email,
  surveyorName,
  consumerNo: values.consumerNo,
  consumerName: values.consumerName,
  address: values.address,
  pickedLocationData: values.place,
  selectedStateId: values.stateId,
  selectedDistrictId: values.districtId,
  selectedTalukaId: values.talukaId,
});

export type CustomerDetails = ReturnType<typeof toCustomerDetails>;

/** The customer as the device keeps them with a survey. */
export const toSurveyRow = (
  surveyId: Id,
  { pickedLocationData: place, ...customer }: CustomerDetails,
): SurveyToStore => ({
  offlineProjectId: String(surveyId),
  customerName: customer.customerName,
  customerType: customer.selectedCategoryName,
  mobileNumber: customer.mobileNo,
  consumerNumber: customer.consumerNo,
  surveyorName: customer.surveyorName,
  emailAddress: customer.email,
  address: customer.address,
  city: place?.city,
  state: place?.state,
  stateCode: customer.selectedStateId,
  country: place?.country,
  pinCode: place?.pincode,
  latitude: asText(place?.latitude),
  longitude: asText(place?.longitude),
  stateId: customer.selectedStateId,
  districtId: customer.selectedDistrictId,
  talukaId: customer.selectedTalukaId,
});
