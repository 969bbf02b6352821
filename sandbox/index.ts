import { accountAnswers } from './answers/account/accountAnswers';
import { backofficeAnswers } from './answers/backoffice/backofficeAnswers';
import { choicesAnswers } from './answers/choices';
import { costingAnswers } from './answers/costing/costingAnswers';
import { crmAnswers } from './answers/crm/crmAnswers';
import { customerAnswers } from './answers/customer/customerAnswers';
import { documentsAnswers } from './answers/documents';
import { emarketAnswers } from './answers/emarket/emarketAnswers';
import { executionAnswers } from './answers/execution/executionAnswers';
import { homeAnswers } from './answers/home/homeAnswers';
import { inspectionAnswers } from './answers/inspection/inspectionAnswers';
import { leadsAnswers } from './answers/leads/leadsAnswers';
import { monitoringAnswers } from './answers/monitoring';
import { paymentsAnswers } from './answers/payments/paymentsAnswers';
import { placesAnswers } from './answers/places';
import { projectsAnswers } from './answers/projects/projectsAnswers';
import { routesAnswers } from './answers/routes/routesAnswers';
import { shadowAnswers } from './answers/shadow/shadowAnswers';
import { stagesAnswers } from './answers/stages';
import { surveyAnswers } from './answers/survey/surveyAnswers';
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
  costingAnswers,
  crmAnswers,
  customerAnswers,
  documentsAnswers,
  emarketAnswers,
  executionAnswers,
  homeAnswers,
  inspectionAnswers,
  leadsAnswers,
  monitoringAnswers,
  paymentsAnswers,
  placesAnswers,
  projectsAnswers,
  routesAnswers,
  shadowAnswers,
  stagesAnswers,
  surveyAnswers,
  tasksAnswers,
];

/** A back end with fresh sample data. Each feature's answers are in a file or a folder of its name. */
export const createBackend = () => new Backend(answers, [geo, pages, pictures, placeLookup]);
