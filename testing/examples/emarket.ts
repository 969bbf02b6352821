import type { Examples } from './Examples';

export const emarket = {
  ProductListScreen: { categoryId: 1, categoryName: 'Modules' },
  FilterProductlistScreen: {
    categoryId: 1,
    filterListResponse: [
      { key: 'Make', label_title: 'Brand', field_type: 1, option: [{ id: 21, text: 'Suryakiran' }] },
    ],
  },
  MarketPlaceProductDetailsScreen: { categoryId: 1, productId: 101, product_name: 'Mono PERC 540 Wp' },
  MarketPlaceEnquiryFormScreen: {
    categoryId: 1,
    productData: '[{"category_id":1,"product_id":101,"quantity":10,"quantity_detail":"NOS"}]',
  },
  EnquiryDetailsScreen: { enquiryID: 'ENQ-7401' },
} satisfies Examples;
