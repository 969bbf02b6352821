import { skipToken, useQuery } from '@tanstack/react-query';
import { listOf } from '#/core/api/listOf';
import { replyOf } from '#/core/api/load';
import { queryClient } from '#/core/api/queryClient';
import { fetchDistricts, fetchTalukas } from '#/core/geo/placeLookup';
import type { Id } from '#/core/values/Id';

const lookups = { districts: fetchDistricts, talukas: fetchTalukas };

/**
 * The districts of a state or the talukas of a district; none without its id. A late answer to a former id is dropped.
 */
export function usePlaceLookup(kind: keyof typeof lookups, id: Id | undefined) {
  const queryFn = id === undefined ? skipToken : async () => replyOf(await lookups[kind](id));
  const { data, error, refetch } = useQuery({ queryKey: ['place look-up', kind, id], queryFn }, queryClient);
  return { choices: listOf(data), problem: error?.message, reload: () => refetch() };
}
