import { queryOptions, skipToken } from '@tanstack/react-query';
import { quoteDelivery } from '../api/calls/checkout';
import type { DeliveryRequest } from './model/deliveryRequest';

/** For a price to be asked for again: all of them stand below this key. */
export const DELIVERY_QUOTES = ['delivery-quote'] as const;

/** Equal requests share one answer. Nothing is asked without a request, or for an empty cart. */
export const deliveryQuoteQuery = (cartKey: string, request: DeliveryRequest | undefined) =>
  queryOptions({
    queryKey: [...DELIVERY_QUOTES, cartKey, JSON.stringify(request)],
    queryFn: request && cartKey ? () => quoteDelivery(request) : skipToken,
    retry: false,
  });
