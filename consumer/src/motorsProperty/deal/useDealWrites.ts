import type { RecordWrite } from '@marevo/ui/writes';
import { useCallback, useState } from 'react';
import type { AssetDealDetail } from '../../records/assets/AssetDeal';
import { lookFirst, refuseUnless } from '../../shared/beforeSending';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { DEAL_LISTS } from '../assetQueries';
import type { DealNow, DealReads } from './useDealReads';

/** The checkout, read just before something is sent. */
export interface Fresh extends Pick<DealNow, 'offer' | 'record'> {
  /** Whether the deal is still as the page shows it. */
  isAsShown: boolean;
}

export interface DealWrite<Answer> extends Omit<RecordWrite<AssetDealDetail, Answer>, 'send' | 'read'> {
  /** Says why the write can't go out any more, as the deal stands now. */
  obstacle?: (fresh: Fresh) => string | false;
  send: (fresh: Fresh) => Promise<Answer | null | undefined>;
  /** What the user reads once the write has arrived. */
  done: string | ((answer?: Answer) => string);
}

type Reads = Pick<DealReads, 'deal' | 'checkout'>;

export const NOT_CONFIRMED = 'Action not confirmed. Refresh before trying again.';

/** Sends everything about a deal but its payment, and tells why a write has failed. */
export function useDealWrites(dealId: string, { deal, checkout }: Reads, lookNow: () => Promise<Fresh>) {
  const readBoth = async () => (await Promise.all([deal.refetch(), checkout.refetch()]))[0];
  const { write, failureOf, forgetOutcome } = useCustomerWrites({
    record: `asset-deal ${dealId}`,
    query: { ...deal, refetch: readBoth },
    alsoChanges: DEAL_LISTS,
    failureText: NOT_CONFIRMED,
  });
  /** The write whose panel is on screen. */
  const [told, setTold] = useState<string>();
  const tellsHere = useCallback((name: string) => {
    setTold(name);
    return () => setTold((now) => (now === name ? undefined : now));
  }, []);

  return {
    /** Returns the text for the user, or undefined after a failure. */
    write: async <Answer>({ obstacle, send, done, onDone, ...change }: DealWrite<Answer>) => {
      const textOf = typeof done === 'string' ? () => done : done;
      let text = textOf();
      const isWritten = await write({
        ...change,
        send: async () => {
          const fresh = await lookFirst(lookNow);
          const reason = obstacle?.(fresh);
          if (reason) await readBoth();
          refuseUnless(!reason, reason || '');
          return send(fresh);
        },
        onDone: (answer) => {
          text = textOf(answer);
          onDone?.(answer);
        },
      });
      return isWritten ? text : undefined;
    },
    failureOf,
    forgetOutcome,
    /** Called by the panel of a write, which tells its own failures as long as it is on screen. */
    tellsHere,
    /** The last failure, unless the panel of its write tells it already. */
    failure: told !== undefined && failureOf(told) ? undefined : failureOf(),
  };
}
