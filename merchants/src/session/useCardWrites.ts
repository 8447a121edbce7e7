import { type RecordWrite, useRecordWrites, type WrittenRecord } from '@marevo/ui/writes';
import { useState } from 'react';
import { accountKey, captureSessionGuard, getAuthToken } from '../api/clientSession';
import { useMyCapabilities } from './capabilities';
import { useAuth } from './MerchantAuthContext';

interface Card<Seen> extends Pick<WrittenRecord<Seen>, 'query'> {
  /** Names the record within the business, such as `['rfq', id]`. */
  record: readonly string[];
  /** Other reads that show the change, each by the first part of its key. */
  alsoChanges?: readonly string[];
  /** What the user reads if the sign-in has changed. */
  sessionText?: string;
}

/** Sends what a member of the business changes on a card, as long as they are still the one who is signed in. */
export function useCardWrites<Seen>({
  record,
  query,
  alsoChanges = [],
  sessionText = 'Your sign-in changed. Open this page again.',
}: Card<Seen>) {
  const businessId = useMyCapabilities()?.merchantId;
  const { session } = useAuth();
  /** Says that the sign-in has changed. It is kept on the card, since `work` belongs to the next sign-in by then. */
  const [refusal, setRefusal] = useState<string>();
  const { write, failureOf, ...work } = useRecordWrites({
    key: [accountKey('card'), businessId, ...record],
    query,
    alsoChanges: alsoChanges.map((name) => [name]),
    captureSessionGuard,
  });

  return {
    ...work,
    failureOf: (name?: string) => refusal ?? failureOf(name),
    write: async <Answer>(change: Omit<RecordWrite<Seen, Answer>, 'read'>) => {
      const isSameSession = session?.token === getAuthToken();
      setRefusal(isSameSession ? undefined : sessionText);
      return isSameSession && write(change);
    },
  };
}
