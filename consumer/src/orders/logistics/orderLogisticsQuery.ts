import { queryOptions } from '@tanstack/react-query';
import { getOrderLogistics } from '../../api/calls/logistics';

export const orderLogisticsQuery = (orderId: string) =>
  queryOptions({ queryKey: ['order-logistics', orderId], queryFn: () => getOrderLogistics(orderId), retry: false });
