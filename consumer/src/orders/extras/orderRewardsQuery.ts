import { queryOptions } from '@tanstack/react-query';
import { getOrderRewards } from '../../api/calls/orderExtras';

export const orderRewardsQuery = (orderId: string) =>
  queryOptions({ queryKey: ['order-rewards', orderId], queryFn: () => getOrderRewards(orderId), retry: false });
