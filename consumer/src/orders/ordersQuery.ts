import { queryOptions } from '@tanstack/react-query';
import { listOrders } from '../api/calls/orders';

export const ordersQuery = queryOptions({ queryKey: ['orders'], queryFn: listOrders, retry: false });
