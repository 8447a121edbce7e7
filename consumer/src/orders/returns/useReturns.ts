import { useNetworkStatus } from '@marevo/ui';
import { readResult } from '@marevo/ui/client';
import { useIsFocused } from '@react-navigation/native';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { orderReturnsQuery } from './orderReturnsQuery';
import { useReturnWork } from './request/ReturnWork';
import { useNamedItems } from './useNamedItems';

const POLL_MS = 30_000;

/** The returns of an order, and why they may be out of date. An answer stays on screen when the next read fails. */
export function useReturns(orderId: string, { hasParts, isFollowed }: { hasParts: boolean; isFollowed: boolean }) {
  const queries = useQueryClient();
  const { isLate } = useReturnWork(orderId).work;
  const { online } = useNetworkStatus();
  const isInFront = useIsFocused();
  const { data, isError, isFetching } = useQuery({
    ...orderReturnsQuery(orderId),
    refetchInterval: isInFront && isFollowed && POLL_MS,
  });
  const items = useNamedItems(orderId, data);
  const [isChanging, setChanging] = useState(false);

  /** Reads the returns after anything that may have changed one, until each return that was requested shows. */
  const refresh = async () => {
    setChanging(true);
    await readResult(queries, orderReturnsQuery(orderId), (now) => !now.some(isLate)).catch(() => undefined);
    setChanging(false);
  };

  return {
    items,
    problem: hasParts && !online ? ('offline' as const) : isError ? ('failed' as const) : undefined,
    isFetching,
    /** What may be requested is not known for sure. */
    isInDoubt: isChanging || isError,
    refresh,
  };
}
