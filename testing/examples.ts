import type { ScreenName, ScreenParams } from '#/core/navigation/screens';
import { account } from './examples/account';
import { backoffice } from './examples/backoffice';
import { costing } from './examples/costing';
import { crm } from './examples/crm';
import { customer } from './examples/customer';
import { emarket } from './examples/emarket';
import { execution } from './examples/execution';
import { home } from './examples/home';
import { inspection } from './examples/inspection';
import { leads } from './examples/leads';
import { monitoring } from './examples/monitoring';
import { payments } from './examples/payments';
import { projects } from './examples/projects';
import { routes } from './examples/routes';
import { shadow } from './examples/shadow';
import { shared } from './examples/shared';
import { stages } from './examples/stages';
import { survey } from './examples/survey';

type NeedsParams = { [Name in ScreenName as undefined extends ScreenParams[Name] ? never : Name]: ScreenParams[Name] };

/** Parameters with which the screens can be opened. A screen that needs some and has none here does not compile. */
export const examples: NeedsParams = {
  ...account,
  ...backoffice,
  ...costing,
  ...crm,
  ...customer,
  ...emarket,
  ...execution,
  ...home,
  ...inspection,
  ...leads,
  ...monitoring,
  ...payments,
  ...projects,
  ...routes,
  ...shadow,
  ...shared,
  ...stages,
  ...survey,
};
