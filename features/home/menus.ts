/*
 * Works out which tiles a viewer is offered. `menu` turns a table of tile numbers and rules into a
 * function from a record to the numbers that pass. `topMenu` and `dashboardMenu` pick the table by
 * the kind of viewer and feed it the user's record, or the basic settings for a guest. `homeGrid`
 * shortens a finished list.
 */
import { isOne, isSet } from '#/core/api/flags';
import { isPro } from '#/core/session/isPro';
import type { LoginRecord } from '#/core/store/records';
import type { TileId, Viewer } from './tiles';

type Switches = Record<string, unknown>;
type Rule = (record: Switches) => boolean;

const one =
  (field: string): Rule =>
  record =>
    isOne(record[field]);
const set =
  (field: string): Rule =>
  record =>
    isSet(record[field]);

const may =
  (area: string, ...rights: ('CANADD' | 'CANEDIT' | 'CANREAD')[]): Rule =>
  record => {
    // A gap anywhere on this path gives undefined, so no right is found and the tile stays hidden.
    const given = (record as LoginRecord).MobileDashboardModulePermission?.Permission?.[area];
    return rights.some(right => isSet(given?.[right]));
  };
const anyRight = (area: string) => may(area, 'CANADD', 'CANEDIT', 'CANREAD');

/** Tiles in their order; one with a rule shows when the record allows it, and never without a record. */
function menu(...rows: (TileId | [TileId, ...Rule[]])[]) {
  return (record?: Switches | null): TileId[] =>
    rows.flatMap(row => {
      // `flat` makes both forms of a row alike: 5 becomes [5], and [7, rule] stays [7, rule].
      const [id, ...rules] = [row].flat() as [TileId, ...Rule[]];
      // Without rules `every` is true, so a plain tile shows even when the record is null. Several
      // rules must all pass: tile 8 for staff needs the switch and a right.
      return rules.every(rule => record && rule(record)) ? [id] : [];
    });
}

const topMenuWithoutLogin = menu([1, set('isSolarcalculator')], 2, 3, 4);
const basicUserTopMenu = menu(4, [2, one('allow_online_payment_ios')], 3);
const proUserTopMenu = menu(4, [15, one('access_payment_milestone_request')], [16, one('ShowPaymentRequestMenu')], 17);

const importantDocuments: [TileId, Rule] = [11, set('isShowImportantDocuments')];
const training: [TileId, Rule] = [14, set('isShowTraining')];

const basicUserDashboardMenu = menu(
  5,
  6,
  [7, one('show_connect_with_installer')],
  [8, one('MyComplains')],
  9,
  [10, set('isFinancialIncentiveShow')],
  importantDocuments,
  [12, one('is_inquiry')],
  [13, record => !isSet(record.is_connected)],
  training,
);

const proUserDashboardMenu = menu(
  1,
  5,
  [18, may('site_survey', 'CANADD')],
  [19, anyRight('lead')],
  9,
  [12, one('is_inquiry')],
  [20, one('is_Followup')],
  [8, one('MyComplains'), anyRight('service')],
  [21, one('can_do_route_management')],
  [22, one('display_inspection')],
  [23, one('allow_default_milestone')],
  importantDocuments,
  24,
  10,
  25,
  training,
);

/** The two to four shortcuts under the greeting. */
export function topMenu({ user, basic }: Viewer) {
  if (!user) return topMenuWithoutLogin(basic);
  return isPro(user) ? proUserTopMenu(user) : basicUserTopMenu(user);
}

/** Every feature that the viewer is offered. */
export function dashboardMenu({ user, basic }: Viewer) {
  // A guest gets the customer's table, read from the basic settings. With null settings 5, 6 and 9
  // remain; 13 goes too, although its rule is a negation.
  return isPro(user) ? proUserDashboardMenu(user) : basicUserDashboardMenu(user ?? basic);
}

/** What fits on the home screen: five tiles and the way to the others. */
export const homeGrid = (all: TileId[]): TileId[] => (all.length > 5 ? [...all.slice(0, 5), 999] : all);
