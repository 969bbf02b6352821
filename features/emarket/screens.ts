import { defineMenuScreens, defineScreens } from '#/core/navigation/screens';
import type { Id } from '#/core/values/Id';
import type { SelectedFilter, ServerFilterGroup } from '#/ui/filters/serverGroups';
import { CartScreen } from './cart/CartScreen';
import { EnquiryHistoryDetailsScreen } from './history/EnquiryHistoryDetailsScreen';
import { EnquiryHistoryListScreen } from './history/EnquiryHistoryListScreen';
import { MarketPlace } from './MarketPlace';
import { FilterProductlistScreen } from './products/FilterProductlistScreen';
import { MarketPlaceProductDetailsScreen } from './products/MarketPlaceProductDetailsScreen';
import { ProductListScreen } from './products/ProductListScreen';
import { SearchBarMarketPlace } from './products/SearchBarMarketPlace';
import { MarketPlaceEnquiryFormScreen } from './quote/MarketPlaceEnquiryFormScreen';

export const emarketScreens = defineScreens({
  ProductListScreen: { title: '', header: 'bar', component: () => ProductListScreen },
  MarketPlaceProductDetailsScreen: { title: '', header: 'bar', component: () => MarketPlaceProductDetailsScreen },
  CartScreen: { title: 'Your Cart', header: 'bar', component: () => CartScreen },
  MarketPlaceEnquiryFormScreen: {
    title: 'Request A Quote',
    header: 'bar',
    component: () => MarketPlaceEnquiryFormScreen,
  },
  FilterProductlistScreen: { title: 'Filter By', header: 'bar', component: () => FilterProductlistScreen },
  'Enquiry History': { header: 'bar', component: () => EnquiryHistoryListScreen },
  EnquiryDetailsScreen: {
    title: 'Enquiry Details Screen',
    header: 'bar',
    component: () => EnquiryHistoryDetailsScreen,
  },
  SearchBarMarketPlace: { header: 'none', component: () => SearchBarMarketPlace },
});

export const emarketMenuScreens = defineMenuScreens({ MarketPlace: () => MarketPlace });

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    ProductListScreen: {
      categoryId: Id;
      categoryName: string;
      selectedFilters?: SelectedFilter[];
      filterListResponse?: ServerFilterGroup[];
    };
    MarketPlaceProductDetailsScreen: { categoryId: Id; productId: Id; product_name: string };
    CartScreen: undefined;
    MarketPlaceEnquiryFormScreen: {
      categoryId: Id;
      /** The products to be quoted, as `getProductData` writes them. */
      productData: string;
    };
    FilterProductlistScreen: { categoryId: Id; filterListResponse?: ServerFilterGroup[] };
    'Enquiry History': undefined;
    EnquiryDetailsScreen: { enquiryID?: Id | null };
    SearchBarMarketPlace: undefined;
  }
}
