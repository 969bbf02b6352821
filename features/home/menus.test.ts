/*
 * Checks which tile numbers each kind of viewer gets, and in what order, for the top menu and the
 * dashboard. Each row of the table builds a `Viewer` from the helpers below, and its two texts are
 * the expected numbers joined by blanks, so a changed order fails as much as a missing tile. A
 * second test covers the cut to five tiles for the home screen.
 */
import type { LoginRecord, Permissions } from '#/core/store/records';
import { dashboardMenu, homeGrid, topMenu } from './menus';
import type { Viewer } from './tiles';

/**
 * `isFinancialIncentiveShow` is the text '0', and the rows below still expect tile 10: its rule
 * asks whether the field is set, not whether it is 1.
 */
const switchesOn = {
  isSolarcalculator: 1,
  allow_online_payment_ios: 1,
  access_payment_milestone_request: 1,
  ShowPaymentRequestMenu: 1,
  show_connect_with_installer: 1,
  MyComplains: 1,
  isFinancialIncentiveShow: '0',
  is_inquiry: 1,
  is_Followup: 1,
  can_do_route_management: 1,
  display_inspection: 1,
  allow_default_milestone: 1,
  isShowTraining: 1,
  isShowImportantDocuments: 1,
};
const rights = (areas: Record<string, Permissions>) => ({ MobileDashboardModulePermission: { Permission: areas } });
const everyRight = rights({ site_survey: { CANADD: 1 }, lead: { CANREAD: 1 }, service: { CANEDIT: 1 } });
/**
 * The same switches as the text '1'. Tiles that need the number 1, such as 7, 8 and 12, drop out;
 * 10, 11 and 14 stay.
 */
const texts = Object.fromEntries(Object.keys(switchesOn).map(name => [name, '1']));

const guest = (basic: Viewer['basic']): Viewer => ({ user: null, basic });
const user = (record: LoginRecord): Viewer => ({ user: record, basic: switchesOn });
const pro = (record: LoginRecord) => user({ is_installer_rewamp: 1, ...record });

test.each<[who: string, viewer: Viewer, top: string, grid: string]>([
  ['a guest before the settings are there', guest(null), '2 3 4', '5 6 9'],
  ['a guest with every switch on', guest(switchesOn), '1 2 3 4', '5 6 7 8 9 10 11 12 13 14'],
  [
    'a connected customer with every switch on',
    user({ ...switchesOn, is_connected: 1 }),
    '4 2 3',
    '5 6 7 8 9 10 11 12 14',
  ],
  ['a customer with every switch off', user({}), '4 3', '5 6 9 13'],
  ['a customer whose switches are texts', user(texts), '4 3', '5 6 9 10 11 13 14'],
  [
    'staff with every switch and right',
    pro({ ...switchesOn, ...everyRight }),
    '4 15 16 17',
    '1 5 18 19 9 12 20 8 21 22 23 11 24 10 25 14',
  ],
  ['staff with nothing on', pro({}), '4 17', '1 5 9 24 10 25'],
  ['a customer whose staff flag is the text "0"', user({ is_installer_rewamp: '0' }), '4 3', '5 6 9 13'],
  ['staff without any right', pro(switchesOn), '4 15 16 17', '1 5 9 12 20 21 22 23 11 24 10 25 14'],
  [
    'staff who may see surveys but not add them',
    pro(rights({ site_survey: { CANREAD: 1, CANEDIT: 1 } })),
    '4 17',
    '1 5 9 24 10 25',
  ],
])('%s', (_who, viewer, top, grid) => {
  expect(topMenu(viewer).join(' ')).toBe(top);
  expect(dashboardMenu(viewer).join(' ')).toBe(grid);
});

test('the home screen shows five tiles, and the way to the others when there are more', () => {
  expect(homeGrid([5, 6, 9, 11, 14])).toEqual([5, 6, 9, 11, 14]);
  expect(homeGrid([5, 6, 9, 10, 11, 14])).toEqual([5, 6, 9, 10, 11, 999]);
});
