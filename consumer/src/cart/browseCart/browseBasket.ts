import { queryOptions } from '@tanstack/react-query';
import { getUsedBasket, type UsedBasket } from '../../api/calls/usedBasket';

export const usedBasketQuery = queryOptions({
  queryKey: ['c2c-basket'],
  queryFn: getUsedBasket,
  staleTime: 30_000,
  retry: false,
});

export const basketUnits = (basket: UsedBasket | null | undefined): number => basket?.items?.length ?? 0;
