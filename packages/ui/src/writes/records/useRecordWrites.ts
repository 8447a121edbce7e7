import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { NetworkUnavailableError, SessionChangedError } from '../../network/networkErrors';
import { isOnline } from '../../network/networkMonitor';
import type { RecordWrite } from './RecordWrite';
import { useRecordWork } from './useRecordWork';

interface Refetched<Seen> {
  refetch: () => Promise<{ data?: Seen; error?: Error | null }>;
}

/** What `useQuery` returns. Only `dataUpdatedAt` tells of a fresh read that brought the same. */
export type RecordQuery<Seen> = Refetched<Seen> & ({ data?: Seen; dataUpdatedAt: number } | { data?: undefined });

export interface WrittenRecord<Seen> {
  /** Names the record and the user who is signed in. */
  key: readonly unknown[];
  /** The query that reads the record. */
  query: RecordQuery<Seen>;
  /** Other reads that show the change, too. */
  alsoChanges?: readonly QueryKey[];
  /** From the package's client: nothing is read in the name of the customer who is served next. */
  captureSessionGuard: () => () => boolean;
  /** For failures without words of their own. */
  failureText?: string;
}

/** Changes one record: one write at a time, each followed by a fresh read of the record. */
export function useRecordWrites<Seen>(record: WrittenRecord<Seen>) {
  const { key, query, alsoChanges = [], captureSessionGuard, failureText } = record;
  const queries = useQueryClient();
  const { write, noteRead: _, ...work } = useRecordWork(JSON.stringify(key), query);

  return {
    ...work,
    write: <Answer>(change: Omit<RecordWrite<Seen, Answer>, 'read'>) => {
      const isSameSession = captureSessionGuard();
      const requireSession = () => {
        if (!isSameSession()) throw new SessionChangedError();
      };
      return write({
        failureText,
        ...change,
        read: async () => {
          requireSession();
          for (const queryKey of alsoChanges) void queries.invalidateQueries({ queryKey });
          const { data, error } = await query.refetch();
          // If the session ended during the read, `refetch` returns the copy from before it.
          requireSession();
          // Without a connection, `data` is a copy on the phone: it says nothing of what was just written.
          if (error || data === undefined || !isOnline()) throw error ?? new NetworkUnavailableError();
          return data;
        },
      });
    },
  };
}
