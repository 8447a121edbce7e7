import { type RecordWrite, useRecordWrites, type WrittenRecord } from '@marevo/ui/writes';
import { accountKey, captureSessionGuard } from '../api/clientSession';
import { useMyCapabilities } from './capabilities';
import { useSessionCheck } from './useSessionCheck';

interface Card<Seen> extends Pick<WrittenRecord<Seen>, 'query'> {
  /** Names the record within the business, such as `['rfq', id]`. */
  record: readonly string[];
  /** Whose reads show the change, too: the first parts of their keys. */
  alsoChanges?: readonly string[];
  /** For a change of the sign-in. */
  sessionText?: string;
}

/** What a member of the business changes on a card, as long as it is the one who is signed in. */
export function useCardWrites<Seen>({
  record,
  query,
  alsoChanges = [],
  sessionText = 'Your sign-in changed. Open this page again.',
}: Card<Seen>) {
  const businessId = useMyCapabilities()?.merchantId;
  const requireSession = useSessionCheck();
  const { write, ...work } = useRecordWrites({
    key: [accountKey('card'), businessId, ...record],
    query,
    alsoChanges: alsoChanges.map((name) => [name]),
    captureSessionGuard,
  });

  return {
    ...work,
    write: <Answer>({ prepare, ...rest }: Omit<RecordWrite<Seen, Answer>, 'read'>) =>
      write({
        ...rest,
        prepare: async () => {
          requireSession(sessionText);
          await prepare?.();
        },
      }),
  };
}
