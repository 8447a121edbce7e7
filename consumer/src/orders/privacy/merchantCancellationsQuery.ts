import { queryOptions } from '@tanstack/react-query';
import { getMerchantCancellations } from '../../api/calls/privacy';

export const merchantCancellationsQuery = (orderId: string) =>
  queryOptions({
    queryKey: ['merchant-cancellations', orderId],
    queryFn: () => getMerchantCancellations(orderId),
    retry: false,
    // Read together with the order, and not a second time when the order is drawn.
    staleTime: 10_000,
  });
