import { queryOptions } from '@tanstack/react-query';
import { getDeliveryHelp } from '../../api/calls/deliveryHelp';

export const deliveryHelpQuery = (orderId: string) =>
  queryOptions({ queryKey: ['assist', orderId], queryFn: () => getDeliveryHelp(orderId), retry: false });
