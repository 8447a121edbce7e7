import { type RecordWrite, useRecordWork } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { captureSessionGuard, sessionRevision } from '../../api/clientSession';
import { readNow } from '../../shared/readNow';
import { useOpenBusiness } from './OpenBusinessContext';
import { businessKey } from './useBusinessQuery';

interface BusinessRecord<Seen> {
  /** Names the record within the business, such as `order b1`. */
  record: string;
  /** The read that shows it: what `useQuery` answers. */
  query: { data?: Seen; refetch: () => Promise<{ data?: Seen; error: Error | null }> };
  /** Other reads that show the change, too: the first parts of their names. */
  alsoChanges?: readonly string[];
}

/**
 * What a member changes on a page of the business: one change of a record at a time, each followed by a fresh read, which
 * also tells what became of a lost answer. It goes on when the user leaves the page.
 */
export function useBusinessWrites<Seen>({ record, query, alsoChanges = [] }: BusinessRecord<Seen>) {
  const { businessId } = useOpenBusiness();
  const queries = useQueryClient();
  const { write, noteRead, ...work } = useRecordWork(
    JSON.stringify(['business', sessionRevision(), businessId, record]),
  );
  const { data: shown } = query;
  // Back online, the record may show a change that nobody has confirmed: it must not be made again.
  useEffect(() => {
    if (shown !== undefined) noteRead(shown);
  }, [shown, noteRead]);
  return {
    ...work,
    write: <Answer>(change: Omit<RecordWrite<Seen, Answer>, 'read'>) => {
      const isSameSession = captureSessionGuard();
      return write({
        failureText: 'Could not finish. Try again.',
        ...change,
        onDone: (answer) => isSameSession() && change.onDone?.(answer),
        read: () => {
          for (const name of alsoChanges) void queries.invalidateQueries({ queryKey: businessKey(businessId, name) });
          return readNow(query.refetch);
        },
      });
    },
  };
}
