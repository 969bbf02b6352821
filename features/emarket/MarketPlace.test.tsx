import { act, screen, waitFor } from '@testing-library/react-native';
import { loadBasicSettings } from '#/core/session/session';
import { loginSuccess, store } from '#/core/store/store';
import { goBack } from '#/testing/goBack';
import { openApp } from '#/testing/openApp';

const banners = () => screen.queryAllByLabelText(/^Picture \d of/).length;

test('a guest has no history; signing in brings it, and the shop anew', async () => {
  const app = await openApp({ at: { main: 'Home' } });
  await act(loadBasicSettings);
  await app.press('e-Marketplace');
  await app.sees('Mono PERC 540 Wp');
  expect(app.offers('Enquiry History')).toBe(false);
  expect(banners()).toBe(3);

  act(
    () => void store.dispatch(loginSuccess({ isShowMarketPlace: 1, banner_images: ['https://shop.example/own.png'] })),
  );
  expect(await app.sent('marketPlaceItemCategoryList', 2)).toEqual([{ random: '5' }, { random: '5' }]);
  await app.sent('marketplaceBestSellingProductList', 2);
  expect(banners()).toBe(1);
  await app.press('Enquiry History');
  expect(app.screens().at(-1)).toBe('Enquiry History');
});

test('coming back reloads the best sellers alone, and a failure keeps them on show', async () => {
  const app = await openApp({ as: 'customer', at: { main: 'MarketPlace' } });
  await app.press('String Inverter 5 kW');
  expect(await app.sent('marketPlaceProductDeatils')).toEqual([{ category_id: '2', product_id: '202' }]);
  app.answer('marketplaceBestSellingProductList', 'fail');
  await goBack();
  await app.sees('Try again');
  await app.sees('String Inverter 5 kW');
  expect(app.backend.sent('marketPlaceItemCategoryList')).toHaveLength(1);
});

test('a card shows three parts of a price, no price of 0, and "None" for what is missing', async () => {
  const result = [
    { product_id: 1, category_id: 1, product_name: 'Rail', make_name: '', category_name: null, price: 'A | B | C | D' },
    { product_id: 2, category_id: 1, product_name: 'Clamp', make_name: 'Lohadhar', category_name: 'Parts', price: 0 },
    { product_id: 3, category_id: 1, product_name: 'Bolt', category_name: 'Parts', price: '0' },
  ];
  const answers = { marketplaceBestSellingProductList: { type: 'ok', result } };
  await openApp({ as: 'customer', at: { main: 'MarketPlace' }, answers });
  expect(await screen.findByLabelText('Rail')).toHaveTextContent(/RailBrand: NoneCategory: NoneA \| B \| C$/);
  for (const name of ['Clamp', 'Bolt']) expect(screen.getByLabelText(name)).toHaveTextContent(/Category: Parts$/);
});

test('a list without records is just empty, while another refusal is said', async () => {
  const answers = {
    marketplaceBestSellingProductList: { type: 'error', msg: 'No Record found.' },
    marketPlaceItemCategoryList: { type: 'error', msg: 'The shop is closed.' },
  };
  const app = await openApp({ as: 'customer', at: { main: 'MarketPlace' }, answers });
  await app.sees('The shop is closed.');
  await waitFor(() => expect(screen.queryByLabelText('Loading')).toBeNull());
  expect(screen.getAllByText('Try again')).toHaveLength(1);
  expect(screen.queryByText('No Record found.')).toBeNull();
});
