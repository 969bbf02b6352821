import { act } from '@testing-library/react-native';
import { screens } from '#/app/screens';
import { getActiveRouteName } from '#/app/startUp';
import { openApp } from '#/testing/openApp';
import { Button } from '#/ui/controls/Button';
import { useUnsavedWork } from '#/ui/unsaved/useUnsavedWork';
import { namesAnotherRecord } from './namesAnotherRecord';
import { keepOnly, navigationRef, openByName, openTab, push, replace, returnTo } from './navigation';

const doing = (step: () => unknown) => act(async () => void step());

test.each([
  [{ PROJECT_ID: 2 }, { PROJECT_ID: 1 }, true],
  [{ PROJECT_ID: '1', isFrom: 'TechnoCommercial' }, { PROJECT_ID: 1, isInquiry: 5 }, false],
  [{ isEditLead: 0 }, { isEditLead: 1, isInquiry: 5 }, true],
  [{ taskId: 3 }, undefined, true],
  [{ enquiryId: '' }, { enquiryId: 3 }, true],
  [{ isEditLead: 1, isInquiry: 6 }, { isEditLead: 1, isInquiry: 5 }, true],
  [{ PROJECT_ID: 1, expense: { id: 8 } }, { PROJECT_ID: 1, expense: { id: 9 } }, true],
  [{ selectedFilters: [] }, { orderConfirmId: 2 }, false],
  [{ selectedUser: { id: 8 } }, { selectedUser: { id: 9 } }, false],
])('%j is about another record than %j: %s', (given, open, another) =>
  expect(namesAnotherRecord(given, open)).toBe(another),
);

test('a form for another project opens empty, and the former keeps what was typed', async () => {
  const app = await openApp({ as: 'pro', at: ['ExpenseForm', { PROJECT_ID: 4711, mode: 'add' }] });
  await app.type('Name', 'Tempo');
  await doing(() => openByName('ExpenseForm', { PROJECT_ID: 4712, mode: 'add' }));
  await app.holds('Name', '');
  await doing(navigationRef.goBack);
  await app.holds('Name', 'Tempo');
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ PROJECT_ID: 4711 });
});

test('returning to a screen that is not open opens nothing', async () => {
  const app = await openApp({ as: 'pro', at: { main: 'Home' } });
  await doing(() => returnTo('Expenses', { permissions: {} }));
  expect(app.screens()).toEqual(['DrawerContainer']);
});

test('"Home" by name closes everything and shows the home tab', async () => {
  const app = await openApp({ as: 'pro', at: { main: 'LeadListScreen' } });
  await doing(() => push('MenuScreen'));
  await doing(() => openByName('Home'));
  expect(app.screens()).toEqual(['DrawerContainer']);
  expect(getActiveRouteName(navigationRef.getRootState())).toBe('Home');
});

test.each([
  ['a tab', () => openTab('Chat')],
  [
    'the stack, above the same list in a tab',
    () => [openTab('Chat'), push('ProjectsListScreen', { orderConfirmId: 2 })],
  ],
])('a filter returns to the very list in %s', async (_, openList) => {
  await openApp({ as: 'pro', at: { main: 'Home' }, record: { isShowMarketPlace: 0 } });
  await doing(openList);
  const { key } = navigationRef.getCurrentRoute()!;
  await doing(() => push('ProjectsListFilter', { isFrom: 'ProjectsListScreen' }));
  await doing(() => openByName('ProjectsListScreen', { clearFilters: true }));
  expect(navigationRef.getCurrentRoute()?.key).toBe(key);
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ clearFilters: true });
});

test('a saved form gives its place to another screen without asking', async () => {
  function Form() {
    const close = useUnsavedWork(true);
    return <Button title="Save" onPress={() => close(() => replace('MenuScreen'))} />;
  }
  jest.spyOn(screens.CreateTask!, 'component').mockReturnValue(Form);
  const app = await openApp({ as: 'pro', at: { stack: ['DrawerContainer', 'CreateTask'] } });
  await app.press('Save');
  expect(app.screens()).toEqual(['DrawerContainer', 'MenuScreen']);
});

test('the main screen is never replaced or dropped', async () => {
  const app = await openApp({ as: 'pro', at: { main: 'Home' } });
  await doing(() => replace('MenuScreen'));
  await doing(() => push('Faq'));
  await doing(() => push('AboutUs'));
  await doing(() => keepOnly('MenuScreen'));
  expect(app.screens()).toEqual(['DrawerContainer', 'MenuScreen', 'AboutUs']);
});
