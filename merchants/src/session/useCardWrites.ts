import { isOnline } from '@marevo/ui';
import { type RecordWrite, useRecordWork } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useBuyer } from './useBuyer';
import { useSessionCheck } from './useSessionCheck';

/** What `useQuery` answers of the record. */
export interface RecordQuery<Seen> {
  data?: Seen;
  refetch: (options: { throwOnError: true }) => Promise<{ data?: Seen }>;
}

interface Card<Seen> {
  /** Names the record within the business, such as `['rfq', id]`. */
  record: readonly string[];
  /** The read that the card shows. */
  query: RecordQuery<Seen>;
  /** Whose reads show the change, too: the first parts of their keys. */
  alsoChanges?: readonly string[];
}

/**
 * What a member of the business changes on a card. Each write is followed by a fresh read of the card, which also tells
 * what became of a lost answer.
 */
export function useCardWrites<Seen>({ record, query, alsoChanges = [] }: Card<Seen>) {
  const { key } = useBuyer();
  const queries = useQueryClient();
  const requireSession = useSessionCheck();
  const { write, noteRead, ...work } = useRecordWork(JSON.stringify([...key, ...record]));
  const { data: shown } = query;
  useEffect(() => {
    if (shown !== undefined) noteRead(shown);
  }, [shown, noteRead]);

  const read = async (): Promise<Seen> => {
    for (const name of alsoChanges) void queries.invalidateQueries({ queryKey: [name] });
    const { data } = await query.refetch({ throwOnError: true });
    // A copy kept on the phone says nothing of what was just written.
    if (data === undefined || !isOnline()) throw new Error('Connect and refresh before changing this.');
    return data;
  };

  return {
    ...work,
    write: <Answer>({ send, ...rest }: Omit<RecordWrite<Seen, Answer>, 'read'>) =>
      write({
        ...rest,
        read,
        send: async () => {
          requireSession('Your sign-in changed. Open this page again.');
          return send();
        },
      }),
  };
}
