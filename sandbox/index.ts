import { account } from './account';
import { Backend } from './engine/backend';
import { geo } from './geo';
import { pages } from './pages';
import { stages } from './stages';

/** A back end with fresh sample data. Each feature's answers are in a file of its name. */
export const createBackend = () => new Backend([account, stages], [geo, pages]);
