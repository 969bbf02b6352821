import type { ServerList } from '#/core/api/listOf';
import { useServerRecord } from '#/core/api/useServerRecord';
import type { Choice } from '#/ui/choices/choices';

export type RouteParameters = Partial<
  Record<'route_date' | 'coworker' | 'route_status' | 'reasons', ServerList<Choice>>
>;

/** The lists to choose from: for the filter, for a new route and for a stop that is completed. */
export const useRouteParameters = (options?: { onFocus: boolean }) =>
  useServerRecord<{ result?: RouteParameters }>(
    'getrouteparameters',
    { random: '10' },
    { isList: true, neverEdited: true, ...options },
  );
