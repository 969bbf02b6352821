import { account } from './account';
import { company } from './company';
import { dashboard } from './dashboard';
import { Backend } from './engine/backend';
import { geo } from './geo';
import { home } from './home';
import { information } from './information';
import { inspection } from './inspection';
import { notifications } from './notifications';
import { pages } from './pages';
import { pictures } from './pictures';
import { places } from './places';
import { profile } from './profile';
import { projectLists } from './projects';
import { stages } from './stages';

/** A back end with fresh sample data. Each feature's answers are in a file of its name. */
export const createBackend = () => new Backend([account, company, dashboard, home, information, inspection, notifications, places, profile, projectLists, stages], [geo, pages, pictures]);
