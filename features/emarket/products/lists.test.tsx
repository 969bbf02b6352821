import { navigationRef } from '#/core/navigation/navigation';
import { today, yearFirst } from '#/core/values/dates';
import { openApp } from '#/testing/openApp';

const LIST = 'marketplaceCategoryWiseProductData';
const openModules = (answers = {}) =>
  openApp({ at: ['ProductListScreen', { categoryId: 1, categoryName: 'Modules' }], answers });

describe('the products of a category', () => {
  test('a later page that fails keeps the rows and is asked for again', async () => {
    const app = await openModules();
    await app.sees('Mono PERC 540 Wp');
    app.answer(LIST, 'fail', { once: true });
    await app.scrollToEnd('Mono PERC 540 Wp');
    await app.press('Try again');
    await app.sees('Mono PERC 540 Wp');
    await app.sees('Polycrystalline 75 Wp');
    expect(app.backend.sent(LIST).map(({ page }) => page)).toEqual(['1', '2', '2']);
  });

  test('the last keyword wins over a slower one before it', async () => {
    const app = await openModules();
    await app.sees('Mono PERC 540 Wp');
    app.answer(LIST, { wait: 400 }, { once: true });
    await app.type('Search Here', 'black');
    await app.sent(LIST, 2);
    await app.type('Search Here', 'nothing like it');
    await app.sees('No items found');
    await new Promise(resolve => setTimeout(resolve, 500));
    await app.seesNot('All Black 440 Wp');
  });

  test('filters are sent in lower case beside the keyword, are remembered, and leave with Clear', async () => {
    const app = await openModules();
    await app.type('Search Here', 'Wp');
    await app.sent(LIST, 2);
    await app.sees('Mono PERC 540 Wp');
    await app.choose('Filter', 'Tejomay');
    await app.press('Rating');
    await app.type('At least (W)', '500');
    await app.press('Apply');
    await app.sees('TOPCon Bifacial 585 Wp');
    await app.seesNot('All Black 440 Wp');

    await app.choose('Filter', 'Needed By');
    await app.choose('Date', 'Today');
    await app.press('Apply');
    const asked = { page: '1', category_id: '1', search_keyword: 'Wp' };
    expect(Object.entries((await app.sent(LIST, 4))[3]!)).toEqual(
      Object.entries({ ...asked, make: '22', min_rating: '500', needed_by: yearFirst(today()) }),
    );

    await app.choose('Filter', 'Clear');
    expect((await app.sent(LIST, 5))[4]).toEqual(asked);
    await app.choose('Filter', 'Apply');
    expect((await app.sent(LIST, 6))[5]).toEqual(asked);
    expect(navigationRef.getCurrentOptions()).toMatchObject({ title: 'Modules' });
    expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ categoryName: 'Modules' });
  });

  test('filters that did not come are said so, and asked for again', async () => {
    const app = await openModules({ marketPlaceItemFilterList: 'fail' });
    await app.sees('Mono PERC 540 Wp');
    app.answer('marketPlaceItemFilterList');
    await app.press('Filter');
    await app.sees('Filter list is empty or not yet loaded');
    await app.press('OK');
    expect(await app.sent('marketPlaceItemFilterList', 2)).toEqual([{ category_id: '1' }, { category_id: '1' }]);
  });
});

test('the search waits for a rest, pages with its keyword and opens a product in its own category', async () => {
  const app = await openApp({ at: 'SearchBarMarketPlace' });
  await app.sent('marketPlaceSearchProduct');
  await app.seesNot('Mono PERC 540 Wp');
  await app.type('Search Here', 'W');
  await app.type('Search Here', 'Wp');
  await app.scrollToEnd('Mono PERC 540 Wp');
  expect(await app.sent('marketPlaceSearchProduct', 3)).toEqual([
    { page: '1', search_keyword: '' },
    { page: '1', search_keyword: 'Wp' },
    { page: '2', search_keyword: 'Wp' },
  ]);
  await app.type('Search Here', 'hybrid');
  await app.press('Hybrid Inverter 6 kW');
  expect(await app.sent('marketPlaceProductDeatils')).toEqual([{ category_id: '2', product_id: '204' }]);
});

test('a search that the server answers without a list has found nothing', async () => {
  const answers = { marketPlaceSearchProduct: { type: 'error', msg: 'No such product.' } };
  const app = await openApp({ at: 'SearchBarMarketPlace', answers });
  await app.type('Search Here', 'windmill');
  await app.sees('No Result found');
});
