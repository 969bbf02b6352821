import type { MenuScreenName, ScreenName, ScreenRow } from '#/core/navigation/screens';
import { accountScreens } from '#/features/account/screens';
import { backofficeScreens } from '#/features/backoffice/screens';
import { costingScreens } from '#/features/costing/screens';
import { crmScreens } from '#/features/crm/screens';
import { customerMenuScreens, customerScreens } from '#/features/customer/screens';
import { emarketMenuScreens, emarketScreens } from '#/features/emarket/screens';
import { executionScreens } from '#/features/execution/screens';
import { homeMenuScreens, homeScreens } from '#/features/home/screens';
import { inspectionScreens } from '#/features/inspection/screens';
import { leadsScreens } from '#/features/leads/screens';
import { monitoringScreens } from '#/features/monitoring/screens';
import { paymentsScreens } from '#/features/payments/screens';
import { projectsScreens } from '#/features/projects/screens';
import { routesScreens } from '#/features/routes/screens';
import { shadowScreens } from '#/features/shadow/screens';
import { stagesScreens } from '#/features/stages/screens';
import { surveyMenuScreens, surveyScreens } from '#/features/survey/screens';
import { sharedScreens } from '#/ui/screens';

/** The rows of several tables as one. A name that stands in two of them would hide a screen. */
export function joined<Row>(...tables: Record<string, Row>[]) {
  const rows: Record<string, Row> = {};
  for (const [name, row] of tables.flatMap(table => Object.entries(table))) {
    if (name in rows) throw new Error(`Two screens are called "${name}".`);
    rows[name] = row;
  }
  return rows;
}

/** Every screen of the app by its name. The stack starts with `Splash`. */
export const screens = joined<ScreenRow>(
  sharedScreens,
  accountScreens,
  backofficeScreens,
  costingScreens,
  crmScreens,
  customerScreens,
  emarketScreens,
  executionScreens,
  homeScreens,
  inspectionScreens,
  leadsScreens,
  monitoringScreens,
  paymentsScreens,
  projectsScreens,
  routesScreens,
  shadowScreens,
  stagesScreens,
  surveyScreens,
);

/** The screens that stand in the side menu or in a tab and not on the stack. */
export const menuScreens = joined<ScreenRow['component']>(
  customerMenuScreens,
  emarketMenuScreens,
  homeMenuScreens,
  surveyMenuScreens,
);

/** A screen for the side menu or a tab, which also show screens of the stack. */
export const componentOf = (name: ScreenName | MenuScreenName) => (menuScreens[name] ?? screens[name]!.component)();
