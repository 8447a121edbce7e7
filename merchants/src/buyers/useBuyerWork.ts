import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { listRelationships } from '../api/calls/sellerShop';
import type { RegularBuyers } from '../records/RegularBuyer';
import { useBuyer } from '../session/useBuyer';
import { useCardWrites } from '../session/useCardWrites';

type Write = Parameters<ReturnType<typeof useCardWrites<RegularBuyers>>['write']>[0];

interface BuyerWrite extends Omit<Write, 'onDone'> {
  /** What is said once it is done. */
  done: string;
  onDone?: () => void;
}

/** The regular buyers of the shop, and what it changes there: one thing at a time, whomever it is about. */
export function useBuyerWork() {
  const { key, isKnown, isReady } = useBuyer();
  const query = useQuery({
    queryKey: ['wholesale-relationships', ...key],
    queryFn: listRelationships,
    enabled: isKnown,
    refetchOnMount: 'always',
  });
  const { write, busy, running, failureOf, forgetOutcome } = useCardWrites({ record: ['regular-buyers'], query });
  const [message, setMessage] = useState<string>();
  return {
    query,
    busy,
    running,
    /** Nothing can be changed now. */
    isLocked: !isReady || query.isFetching || query.isError || busy,
    message,
    failure: failureOf(),
    /** Forgets what became of the last change. */
    clear: () => {
      setMessage(undefined);
      forgetOutcome();
    },
    /** Answers whether it is done. */
    write: ({ done, onDone, ...change }: BuyerWrite) => {
      setMessage(undefined);
      return write({
        ...change,
        onDone: () => {
          setMessage(done);
          onDone?.();
        },
      });
    },
  };
}

export type BuyerWork = ReturnType<typeof useBuyerWork>;
