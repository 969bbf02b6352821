import { sources } from '../../data/kinds';
import { allDistricts, districtOf, states } from '../../data/places';
import {
  banks,
  carriers,
  clients,
  deliveryDurations,
  gstStateCodes,
  lineStatuses,
  paymentModes,
  productCategories,
  products,
  tiers,
} from '../../data/trade/wholesale';
import { type Answers, ok, refused, withText } from '../../engine/answers';
import { byId } from '../../engine/table';

const placeOf = (city: (typeof allDistricts)[0]) => ({
  city_name: city.name,
  city_id: city.id,
  state_name: city.state.name,
  state_id: city.state.id,
});

const parties = { client_list: withText(clients), state_list: withText(states) };

export const lookupAnswers: Answers = {
  clientStateTierList: () => ok({ data: { ...parties, tier_list: tiers } }),

  quotationDropDown: () =>
    ok({ data: { ...parties, payment_mode: paymentModes, bank_list: banks, dispatch_through: carriers } }),

  manageEnquiryDropDownData: () =>
    ok({
      data: {
        source: withText(sources),
        delivery_duration_array: deliveryDurations,
        category_array: productCategories,
        enquiry_status_list: lineStatuses,
      },
    }),

  cityDropDown: ({ fields }) => ok({ data: withText(byId(states, fields.state_id)?.districts ?? []) }),

  getClientData({ fields }) {
    const client = byId(clients, fields.id);
    if (!client) return refused('Client not found.');
    const { mobile, email, gst, pincode, address, cityId } = client;
    return ok({ data: { mobile, email, gst, pincode, address, ...placeOf(byId(allDistricts, cityId)!) } });
  },

  getStateCityByPincode({ fields }) {
    const city = districtOf(Number(fields.pincode));
    return city ? ok({ data: placeOf(city) }) : refused('Pincode not found.');
  },

  getGstDetails({ fields }) {
    const city = allDistricts.find(({ state }) => gstStateCodes[state.name] === fields.gstin?.slice(0, 2));
    const registered = byId(allDistricts, clients.find(({ gst }) => gst === fields.gstin)?.cityId) ?? city;
    return registered
      ? ok({ data: { ...placeOf(registered), pincode: registered.pincode } })
      : refused('GSTIN not found.');
  },

  getProductList: ({ fields }) =>
    ok({ data: { items: withText(products.filter(({ categoryId }) => String(categoryId) === fields.category_id)) } }),

  getProductDetails({ fields }) {
    const product = byId(products, fields.product_id);
    return product
      ? ok({ data: { ratingwp: product.rating && String(product.rating) } })
      : refused('Product not found.');
  },
};
