import { queryOptions } from '@tanstack/react-query';
import { getMerchantCancellations } from '../../api/calls/privacy';

export const merchantCancellationsQuery = (orderId: string) =>
  queryOptions({
    queryKey: ['merchant-cancellations', orderId],
    queryFn: () => getMerchantCancellations(orderId),
    retry: false,
    // It is read together with the order, and not again when that is drawn.
    staleTime: 10_000,
  });
