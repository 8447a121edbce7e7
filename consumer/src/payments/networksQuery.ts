import { queryOptions } from '@tanstack/react-query';
import { getPaymentProviders } from '../api/calls/paymentMethods';

/** The mobile-money networks with which an agent has the customer pay. */
export const networksQuery = queryOptions({
  queryKey: ['assisted-payment-networks'],
  queryFn: getPaymentProviders,
  retry: false,
});
