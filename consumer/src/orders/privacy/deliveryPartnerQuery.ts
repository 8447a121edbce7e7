import { queryOptions } from '@tanstack/react-query';
import { getDeliveryPartner } from '../../api/calls/privacy';

export const deliveryPartnerQuery = (orderId: string) =>
  queryOptions({
    queryKey: ['delivery-partner', orderId],
    queryFn: () => getDeliveryPartner(orderId),
    retry: false,
  });
