import { useQueryClient } from '@tanstack/react-query';

/** For "Try again": reads again whatever has failed, since one part of a page often can't be used without the other. */
export function useReadFailed() {
  const queries = useQueryClient();
  return () =>
    queries.refetchQueries(
      { type: 'active', predicate: ({ state }) => state.status === 'error' },
      { cancelRefetch: false },
    );
}
