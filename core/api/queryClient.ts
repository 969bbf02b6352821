import { QueryClient } from '@tanstack/react-query';

/** Holds what the screens on show have loaded. Nothing outlives its screen. */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      gcTime: 0,
      staleTime: 0,
      retry: false,
      networkMode: 'always',
      refetchOnWindowFocus: false,
      refetchOnReconnect: false,
    },
  },
});
