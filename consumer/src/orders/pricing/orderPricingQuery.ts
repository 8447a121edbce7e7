import { queryOptions } from '@tanstack/react-query';
import { getOrderPricing } from '../../api/calls/orders';
import type { OrderPricing } from '../../records/orders/orderPricing';

export const orderPricingQuery = (orderId: string) =>
  queryOptions({ queryKey: ['order-pricing', orderId], queryFn: () => getOrderPricing(orderId), retry: false });

/** An answer without its lists counts as none. */
export const wholePricing = (pricing?: OrderPricing | null): OrderPricing | undefined =>
  pricing && [pricing.items, pricing.promotions, pricing.taxes].every(Array.isArray) ? pricing : undefined;
