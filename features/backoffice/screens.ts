import { defineScreens } from '#/core/navigation/screens';
import type { Id } from '#/core/values/Id';
import type { FilterParams } from '#/ui/filters/groups';
import { DashBoardWenu } from './dashboard/DashBoardWenu';
import { LineEditor, type LineEditorParams } from './documents/LineEditor';
import { ManagePerformaInvoice, ManageQuotation, ManageRevisedPerformaInvoice } from './documents/SalesDocument';
import { EnquiryFormWenu } from './enquiries/EnquiryFormWenu';
import { EnquiryListWenu } from './enquiries/EnquiryListWenu';
import { BackOfficeFilter } from './filters/BackOfficeFilter';
import type { BackOfficeDashboardFilters, BackOfficeEnquiryFilters, PreEnquiryFilters } from './filters/filters';
import { EnquiryHistoryWenu } from './history/EnquiryHistoryWenu';
import type { PreEnquiry } from './preEnquiries/preEnquiry';
import { PreEnquiryDetail } from './preEnquiries/PreEnquiryDetail';
import { PreEnquiryFormWenu } from './preEnquiries/PreEnquiryFormWenu';
import { PreSalesEnquiry } from './preEnquiries/PreSalesEnquiry';
import { EnquiryHistory } from './samples/EnquiryHistory';
import { SolarWenuAddEnquiry } from './samples/SolarWenuAddEnquiry';

export const backofficeScreens = defineScreens({
  DashBoardWenu: { title: 'DashBoard', header: 'bar', component: () => DashBoardWenu },
  PreSalesEnquiry: { title: 'Pre Sales Enquiry', header: 'bar', component: () => PreSalesEnquiry },
  EnquiryFormWenu: { title: 'Enquiry Form', header: 'bar', component: () => EnquiryFormWenu },
  EnquiryListWenu: { title: 'Enquiry List', header: 'bar', component: () => EnquiryListWenu },
  EnquiryHistoryWenu: { title: 'Enquiry History', header: 'bar', component: () => EnquiryHistoryWenu },
  PreEnquiryDetail: { title: 'Pre Enquiry Detail', header: 'bar', component: () => PreEnquiryDetail },
  PreEnquiryFormWenu: { title: 'Pre Enquiry Form', header: 'bar', component: () => PreEnquiryFormWenu },
  EnquiryHistory: { title: 'Enquiry History', header: 'bar', component: () => EnquiryHistory },
  SolarWenuAddEnquiry: { header: 'bar', component: () => SolarWenuAddEnquiry },
  FilterPreEnquiryScreen: { title: 'Filter Pre Enquiry Screen', header: 'bar', component: () => BackOfficeFilter },
  FilterEnquiryScreen: { title: 'Filter Enquiry Screen', header: 'bar', component: () => BackOfficeFilter },
  FilterDashboard: { title: 'Filter Dashboard', header: 'bar', component: () => BackOfficeFilter },
  ManageQuotation: { title: 'Manage Quotation', header: 'bar', component: () => ManageQuotation },
  EditManageQuotation: { title: 'Edit Manage Quotation', header: 'bar', component: () => LineEditor },
  EditManagePerformaInvoice: { title: 'Edit Manage Performa Invoice', header: 'bar', component: () => LineEditor },
  ManagePerformaInvoice: { title: 'Manage Performa Invoice', header: 'bar', component: () => ManagePerformaInvoice },
  ManageRevisedPerformaInvoice: {
    title: 'Manage Revised Performa Invoice',
    header: 'bar',
    component: () => ManageRevisedPerformaInvoice,
  },
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    DashBoardWenu: undefined;
    /** A form that has saved says when, so that the list loads again. */
    PreSalesEnquiry: { savedAt?: number } | undefined;
    /** `enquiryId` proceeds with a pre-enquiry, `enquiryIdList` edits an enquiry. */
    EnquiryFormWenu: { enquiryId?: Id; enquiryIdList?: Id } | undefined;
    EnquiryListWenu: { initialStatus?: Id | null } | undefined;
    EnquiryHistoryWenu: { enquiryId?: Id } | undefined;
    PreEnquiryDetail: { enquiryData: PreEnquiry };
    PreEnquiryFormWenu: { enquiryId?: Id } | undefined;
    EnquiryHistory: undefined;
    SolarWenuAddEnquiry: undefined;
    FilterPreEnquiryScreen: FilterParams<PreEnquiryFilters>;
    FilterEnquiryScreen: FilterParams<BackOfficeEnquiryFilters>;
    FilterDashboard: FilterParams<BackOfficeDashboardFilters>;
    ManageQuotation: { enquiryId: Id };
    EditManageQuotation: LineEditorParams;
    EditManagePerformaInvoice: LineEditorParams;
    ManagePerformaInvoice: { enquiryId: Id };
    ManageRevisedPerformaInvoice: { enquiryId: Id };
  }
}
