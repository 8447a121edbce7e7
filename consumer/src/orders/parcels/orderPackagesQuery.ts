import { queryOptions } from '@tanstack/react-query';
import { getOrderPackages } from '../../api/calls/packages';

export const orderPackagesQuery = (orderId: string) =>
  queryOptions({ queryKey: ['order-packages', orderId], queryFn: () => getOrderPackages(orderId), retry: false });
