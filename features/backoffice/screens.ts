import { defineScreens } from '#/core/navigation/screens';
import type { Id } from '#/core/values/Id';
import { notAvailableYet } from '#/ui/page/NotAvailableYet';

export const backofficeScreens = defineScreens({
  DashBoardWenu: { title: 'DashBoard', header: 'bar', component: notAvailableYet },
  PreSalesEnquiry: { title: 'Pre Sales Enquiry', header: 'bar', component: notAvailableYet },
  EnquiryFormWenu: { title: 'Enquiry Form', header: 'bar', component: notAvailableYet },
  EnquiryListWenu: { title: 'Enquiry List', header: 'bar', component: notAvailableYet },
  EnquiryHistoryWenu: { title: 'Enquiry History', header: 'bar', component: notAvailableYet },
  PreEnquiryDetail: { title: 'Pre Enquiry Detail', header: 'bar', component: notAvailableYet },
  PreEnquiryFormWenu: { title: 'Pre Enquiry Form', header: 'bar', component: notAvailableYet },
  EnquiryHistory: { title: 'Enquiry History', header: 'bar', component: notAvailableYet },
  SolarWenuAddEnquiry: { header: 'bar', component: notAvailableYet },
  FilterPreEnquiryScreen: { title: 'Filter Pre Enquiry Screen', header: 'bar', component: notAvailableYet },
  FilterEnquiryScreen: { title: 'Filter Enquiry Screen', header: 'bar', component: notAvailableYet },
  FilterDashboard: { title: 'Filter Dashboard', header: 'bar', component: notAvailableYet },
  ManageQuotation: { title: 'Manage Quotation', header: 'bar', component: notAvailableYet },
  EditManageQuotation: { title: 'Edit Manage Quotation', header: 'bar', component: notAvailableYet },
  EditManagePerformaInvoice: { title: 'Edit Manage Performa Invoice', header: 'bar', component: notAvailableYet },
  ManagePerformaInvoice: { title: 'Manage Performa Invoice', header: 'bar', component: notAvailableYet },
  ManageRevisedPerformaInvoice: { title: 'Manage Revised Performa Invoice', header: 'bar', component: notAvailableYet },
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    DashBoardWenu: undefined;
    PreSalesEnquiry: undefined;
    EnquiryFormWenu: object | undefined;
    EnquiryListWenu: { initialStatus?: Id } | undefined;
    EnquiryHistoryWenu: object | undefined;
    PreEnquiryDetail: object | undefined;
    PreEnquiryFormWenu: object | undefined;
    EnquiryHistory: object | undefined;
    SolarWenuAddEnquiry: object | undefined;
    FilterPreEnquiryScreen: object | undefined;
    FilterEnquiryScreen: object | undefined;
    FilterDashboard: object | undefined;
    ManageQuotation: object | undefined;
    EditManageQuotation: object | undefined;
    EditManagePerformaInvoice: object | undefined;
    ManagePerformaInvoice: object | undefined;
    ManageRevisedPerformaInvoice: object | undefined;
  }
}
