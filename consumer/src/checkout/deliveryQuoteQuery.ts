import { queryOptions, skipToken } from '@tanstack/react-query';
import { quoteDelivery } from '../api/calls/checkout';
import type { DeliveryRequest } from './model/deliveryRequest';

/** All delivery prices stand below this key: with it, they are asked for again. */
export const DELIVERY_QUOTES = ['delivery-quote'] as const;

/** Equal requests share one answer. Nothing is asked without a request, or for an empty cart. */
export const deliveryQuoteQuery = (cartKey: string, request: DeliveryRequest | undefined) =>
  queryOptions({
    queryKey: [...DELIVERY_QUOTES, cartKey, JSON.stringify(request)],
    queryFn: request && cartKey ? () => quoteDelivery(request) : skipToken,
    retry: false,
  });
