import { accountAnswers } from './answers/account';
import { backofficeAnswers } from './answers/backoffice';
import { choicesAnswers } from './answers/choices';
import { companyAnswers } from './answers/company';
import { costingAnswers } from './answers/costing';
import { crmAnswers } from './answers/crm';
import { customerAnswers } from './answers/customer';
import { dashboardAnswers } from './answers/dashboard';
import { documentsAnswers } from './answers/documents';
import { emarketAnswers } from './answers/emarket';
import { executionAnswers } from './answers/execution';
import { homeAnswers } from './answers/home';
import { informationAnswers } from './answers/information';
import { inspectionAnswers } from './answers/inspection';
import { leadsAnswers } from './answers/leads';
import { monitoringAnswers } from './answers/monitoring';
import { notificationsAnswers } from './answers/notifications';
import { paymentsAnswers } from './answers/payments';
import { placesAnswers } from './answers/places';
import { profileAnswers } from './answers/profile';
import { projectsAnswers } from './answers/projects';
import { routesAnswers } from './answers/routes';
import { shadowAnswers } from './answers/shadow';
import { stagesAnswers } from './answers/stages';
import { surveyAnswers } from './answers/survey';
import { tasksAnswers } from './answers/tasks';
import { Backend } from './engine/backend';
import { geo } from './services/geo';
import { pages } from './services/pages';
import { pictures } from './services/pictures';
import { placeLookup } from './services/placeLookup';

const answers = [
  accountAnswers,
  backofficeAnswers,
  choicesAnswers,
  companyAnswers,
  costingAnswers,
  crmAnswers,
  customerAnswers,
  dashboardAnswers,
  documentsAnswers,
  emarketAnswers,
  executionAnswers,
  homeAnswers,
  informationAnswers,
  inspectionAnswers,
  leadsAnswers,
  monitoringAnswers,
  notificationsAnswers,
  paymentsAnswers,
  placesAnswers,
  profileAnswers,
  projectsAnswers,
  routesAnswers,
  shadowAnswers,
  stagesAnswers,
  surveyAnswers,
  tasksAnswers,
];

/** A back end with fresh sample data. Each feature's answers are in a file of its name. */
export const createBackend = () => new Backend(answers, [geo, pages, pictures, placeLookup]);
