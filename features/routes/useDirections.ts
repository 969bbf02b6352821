import { useQuery } from '@tanstack/react-query';
import { useId } from 'react';
import { queryClient } from '#/core/api/queryClient';
import { reasonOf } from '#/core/api/tell';
import { type DirectionsAsk, googleMapApi } from '#/core/geo/directions';

const wording = { refused: 'No route was found between these places.', failed: 'The route could not be loaded.' };

/** The way by road for the present question, and never that of a former one. Without a question it waits. */
export function useDirections(ask: DirectionsAsk | undefined) {
  const screen = useId();
  const { data: outcome, refetch } = useQuery(
    { queryKey: ['directions', ask, screen], queryFn: () => googleMapApi(ask!), enabled: ask !== undefined },
    queryClient,
  );
  return {
    directions: outcome?.kind === 'ok' ? outcome.reply : undefined,
    problem: outcome && outcome.kind !== 'ok' ? (reasonOf(outcome, wording) ?? wording.failed) : undefined,
    /** The map provider has answered, and knows no way. */
    refused: outcome?.kind === 'refused',
    askAgain: refetch,
  };
}
