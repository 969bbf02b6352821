import { defineMenuScreens, defineScreens } from '#/core/navigation/screens';
import { notAvailableYet } from '#/ui/page/NotAvailableYet';

export const emarketScreens = defineScreens({
  ProductListScreen: { title: '', header: 'bar', component: notAvailableYet },
  MarketPlaceProductDetailsScreen: { title: '', header: 'bar', component: notAvailableYet },
  CartScreen: { title: 'Your Cart', header: 'bar', component: notAvailableYet },
  MarketPlaceEnquiryFormScreen: { title: 'Request A Quote', header: 'bar', component: notAvailableYet },
  FilterProductlistScreen: { title: 'Filter By', header: 'bar', component: notAvailableYet },
  'Enquiry History': { header: 'bar', component: notAvailableYet },
  EnquiryDetailsScreen: { title: 'Enquiry Details Screen', header: 'bar', component: notAvailableYet },
  SearchBarMarketPlace: { header: 'none', component: notAvailableYet },
});

export const emarketMenuScreens = defineMenuScreens({ MarketPlace: notAvailableYet });

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    ProductListScreen: object | undefined;
    MarketPlaceProductDetailsScreen: object | undefined;
    CartScreen: object | undefined;
    MarketPlaceEnquiryFormScreen: object | undefined;
    FilterProductlistScreen: object | undefined;
    'Enquiry History': object | undefined;
    EnquiryDetailsScreen: object | undefined;
    SearchBarMarketPlace: object | undefined;
  }
}
