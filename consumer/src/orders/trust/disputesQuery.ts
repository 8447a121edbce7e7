import { queryOptions } from '@tanstack/react-query';
import { listDisputes } from '../../api/calls/disputes';

export const disputesQuery = (orderId: string) =>
  queryOptions({ queryKey: ['disputes', orderId], queryFn: () => listDisputes(orderId), retry: false });
