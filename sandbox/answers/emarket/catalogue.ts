import { groupDigits } from '#/core/values/amounts';
import { parseDay } from '#/core/values/dates';
import { daysAgo } from '../../data/days';
import { bestSellers, shopCategories, shopMakes, type ShopProduct, shopProducts } from '../../data/trade/shop';
import { type Answers, type Ask, ok, page, refused, withText } from '../../engine/answers';
import { byId } from '../../engine/table';

function priceOf({ rate, units, watts, category }: ShopProduct) {
  if (!rate) return 0;
  const parts = [`₹ ${groupDigits(String(rate))}${units ? `/${units[0]}` : ''}`];
  if (category.id === 1) parts.push(`₹ ${rate / watts}/Wp`);
  return parts.join(' | ');
}

const cardOf = (product: ShopProduct) => ({
  product_id: product.id,
  category_id: product.category.id,
  product_name: product.name,
  product_image: product.image,
  make_name: product.make?.name ?? '',
  category_name: product.category.name,
  price: priceOf(product),
});

export const detailsOf = (product: ShopProduct) => ({
  ...cardOf(product),
  is_price_show: product.rate ? 1 : 0,
  rating: product.watts,
  ...(product.watts > 0 && { quantity_input_option: { type: 'text', option: [] } }),
  ...(product.units && { quantity_input_option: { type: 'radio', option: product.units } }),
});

const inCategory = (id: unknown) => shopProducts.filter(({ category }) => String(category.id) === String(id));

/** Every word of the keyword stands in the name, the brand or the category. */
export function isFound({ name, make, category }: ShopProduct, keyword = '') {
  const text = [name, make?.name, category.name].join(' ').toLowerCase();
  return keyword
    .toLowerCase()
    .split(' ')
    .every(word => text.includes(word));
}

const passes = (product: ShopProduct, { make, min_rating, needed_by }: Ask['fields']) =>
  (!make || String(product.make?.id) === make) &&
  (!min_rating || product.watts >= Number(min_rating)) &&
  (!needed_by || daysAgo(-product.readyIn) <= parseDay(needed_by)!);

function filtersOf(products: ShopProduct[]) {
  const brands = shopMakes.filter(make => products.some(product => product.make === make));
  const rating = { key: 'Min_Rating', label_title: 'Rating', label_hint: 'At least (W)', field_type: 0, option: [] };
  return [
    { key: 'Make', label_title: 'Brand', label_hint: '', field_type: 1, option: withText(brands) },
    ...(products.some(({ watts }) => watts) ? [rating] : []),
    { key: 'Needed_By', label_title: 'Needed By', label_hint: '', field_type: 2, option: [] },
  ];
}

export const catalogueAnswers: Answers = {
  marketPlaceItemCategoryList: () =>
    ok({
      result: shopCategories.map(({ id, name, icon }) => ({
        category_id: id,
        category_name: name,
        category_icon: icon,
      })),
    }),

  marketplaceBestSellingProductList: () => ok({ result: bestSellers.map(id => cardOf(byId(shopProducts, id)!)) }),

  marketplaceCategoryWiseProductData: ({ fields }) => {
    const found = inCategory(fields.category_id).filter(
      product => isFound(product, fields.search_keyword) && passes(product, fields),
    );
    return ok(page(found.map(cardOf), fields.page));
  },

  marketPlaceItemFilterList: ({ fields }) => ok({ result: filtersOf(inCategory(fields.category_id)) }),

  marketPlaceSearchProduct: ({ fields }) =>
    ok(page(shopProducts.filter(product => isFound(product, fields.search_keyword)).map(cardOf), fields.page)),

  marketPlaceProductDeatils: ({ fields }) => {
    const products = inCategory(fields.category_id);
    const product = byId(products, fields.product_id);
    if (!product) return refused('This product is no longer on offer.');
    const similar_products = products
      .filter(other => other !== product)
      .slice(0, 5)
      .map(cardOf);
    return ok({ result: { ...detailsOf(product), similar_products } });
  },
};
