import { useQuery } from '@tanstack/react-query';
import { useId } from 'react';
import { queryClient } from '#/core/api/queryClient';
import { useOnReturn } from '#/core/api/useOnReturn';
import type { ServerRecord } from '#/core/api/useServerRecord';
import { useStable } from '#/core/api/useStable';
import type { Id } from '#/core/values/Id';

/** Something of the device's survey store for `Loaded`. It is read again for another `key` and on each return. */
export function useStored<Rows>(read: () => Promise<Rows>, key: Id = ''): ServerRecord<Rows> {
  const screen = useId();
  const { data, isError, isFetching, refetch } = useQuery(
    { queryKey: ['stored surveys', key, screen], queryFn: read },
    queryClient,
  );
  const reload = useStable(async () => void (await refetch()));
  useOnReturn(() => void reload());
  return {
    reply: data,
    loading: isFetching,
    problem: isError ? 'What is saved on the device could not be read.' : undefined,
    refusals: [],
    reload,
  };
}
