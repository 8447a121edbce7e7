import { useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import { useOrderWork } from '../../cart/placed/useOrderWork';
import { findLostOrders } from './findLostOrders';

export function useFindLostOrders(): () => Promise<void> {
  const queries = useQueryClient();
  const buyer = useOrderWork();
  return () => findLostOrders({ ...buyer, queries });
}

/** Looks for orders whose answer was lost, each time the screen is in front with a connection. */
export function useLostOrders(): void {
  const find = useEffectEvent(useFindLostOrders());
  const { online } = useNetworkStatus();
  const canLook = useIsFocused() && online;
  useEffect(() => {
    if (canLook) void find();
  }, [canLook]);
}
