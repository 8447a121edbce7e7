import { queryOptions } from '@tanstack/react-query';
import { type ConsumerCart, getCart } from '../api/calls/cart';

export const cartQuery = queryOptions({ queryKey: ['cart'], queryFn: getCart, staleTime: 30_000, retry: false });

export const cartUnits = (cart: ConsumerCart | null | undefined): number =>
  (cart?.items ?? []).reduce((units, { quantity }) => units + quantity, 0);
