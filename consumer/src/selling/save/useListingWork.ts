import { errorMessage, useNetworkStatus } from '@marevo/ui';
import { harmless, useIsMounted, useKeptAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { accountKey, captureSessionGuard } from '../../api/clientSession';
import { listingWriter } from './listingWriter';

/** Runs what the form asks of the server, one thing at a time, and holds what became of the last one. */
export function useListingWork() {
  const queries = useQueryClient();
  const { online } = useNetworkStatus();
  const isMounted = useIsMounted();
  const [isSameSession] = useState(captureSessionGuard);
  // A seller who leaves while a photo is on its way, and comes back, must not add it again.
  const { running, busy, run } = useKeptAction(accountKey('own listing'));
  const [outcome, setOutcome] = useState<{ of?: string; error?: string; done?: string }>({});
  const isWanted = () => isMounted() && isSameSession();

  /** Everything here can be tried again without harm. The action returns what to tell the seller, if anything. */
  const exclusive = (name: string, action: () => Promise<string | undefined>) => {
    if (!online || !isSameSession()) return;
    void run(name, async () => {
      setOutcome({});
      try {
        const done = await harmless(action());
        if (isWanted()) setOutcome({ done });
      } catch (error) {
        if (isWanted()) setOutcome({ of: name, error: errorMessage(error, 'Something went wrong. Try again.') });
      }
      if (!isMounted() && isSameSession()) await queries.invalidateQueries({ queryKey: ['c2c-listing'] });
    });
  };

  return {
    online,
    running,
    busy,
    canRun: online && !busy && isSameSession(),
    outcome,
    say: (done: string) => setOutcome({ done }),
    /** Removes the message of one step before the next one. */
    forgetOutcome: () => setOutcome({}),
    exclusive,
    isWanted,
    writer: listingWriter(queries, isWanted),
    /** Reads the lists again that show the listing, too. */
    refreshLists: () => {
      for (const name of ['c2c-listings', 'c2c-avail']) void queries.invalidateQueries({ queryKey: [name] });
    },
  };
}

export type ListingWork = ReturnType<typeof useListingWork>;
