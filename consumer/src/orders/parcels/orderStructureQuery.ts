import { queryOptions } from '@tanstack/react-query';
import { getOrderStructure } from '../../api/calls/packages';

export const orderStructureQuery = (orderId: string) =>
  queryOptions({ queryKey: ['order-structure', orderId], queryFn: () => getOrderStructure(orderId), retry: false });
