import { queryOptions } from '@tanstack/react-query';
import { getOrderReturns } from '../../api/calls/returns';

export const orderReturnsQuery = (orderId: string) =>
  queryOptions({ queryKey: ['order-returns', orderId], queryFn: () => getOrderReturns(orderId), retry: false });
