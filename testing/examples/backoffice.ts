import { computeLineAmounts } from '#/features/backoffice/documents/salesLines';
import { noEnquiryFilters, noPeriod, noPreEnquiryFilters } from '#/features/backoffice/filters/filters';
import type { Examples } from './Examples';

const onGoBack = () => {};
const product = computeLineAmounts({
  category_id: 1,
  selling_price: '24.50',
  ratingwp: 550,
  quantity: 20,
  gst_rate: 12,
});
const line = { categoryId: 1, FILTERS: [product], isSameState: 1, onGoBack, product };

export const backoffice = {
  FilterDashboard: { FILTERS: noPeriod, onGoBack },
  FilterPreEnquiryScreen: { FILTERS: noPreEnquiryFilters, onGoBack },
  FilterEnquiryScreen: { FILTERS: noEnquiryFilters, onGoBack },
  PreEnquiryDetail: { enquiryData: { id: 7021, contact_person: 'Tapti Solar Works', mobile: null } },
  PreEnquiryFormWenu: { enquiryId: 7021 },
  EnquiryFormWenu: { enquiryIdList: 7001 },
  EnquiryHistoryWenu: { enquiryId: 7005 },
  ManageQuotation: { enquiryId: 7001 },
  ManagePerformaInvoice: { enquiryId: 7003 },
  ManageRevisedPerformaInvoice: { enquiryId: 7004 },
  EditManageQuotation: line,
  EditManagePerformaInvoice: line,
} satisfies Examples;
