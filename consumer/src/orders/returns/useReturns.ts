import { useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { orderReturnsQuery } from './orderReturnsQuery';
import { useNamedItems } from './useNamedItems';

const POLL_MS = 30_000;

/** The returns of an order, and why they may be out of date. An answer stays on screen when the next read fails. */
export function useReturns(orderId: string, { hasParts, isFollowed }: { hasParts: boolean; isFollowed: boolean }) {
  const { online } = useNetworkStatus();
  const isInFront = useIsFocused();
  const { data, isError, isFetching, refetch } = useQuery({
    ...orderReturnsQuery(orderId),
    refetchInterval: isInFront && isFollowed && POLL_MS,
  });
  const items = useNamedItems(orderId, data);
  const [isChanging, setChanging] = useState(false);

  /** After anything that may have changed a return. */
  const refresh = async () => {
    setChanging(true);
    await refetch();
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
