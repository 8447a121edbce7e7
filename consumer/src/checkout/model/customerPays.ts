import type { DeliveryQuote } from '../../records/checkout/deliveryQuote';

/** What the customer pays of the price of a delivery: shops may pay it, or a part of it. */
export const customerPays = (price: string, quote: DeliveryQuote | undefined): number =>
  Math.max(0, Number(price) - Number(quote?.merchant_free_delivery?.total ?? 0));
