import type { DeliveryQuote } from '../../records/checkout/deliveryQuote';

/** What is left for the customer of the price of a delivery, where shops pay it or a part of it. */
export const customerPays = (price: string, quote: DeliveryQuote | undefined): number =>
  Math.max(0, Number(price) - Number(quote?.merchant_free_delivery?.total ?? 0));
