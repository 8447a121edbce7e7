/*
 * Opens the payment part of an order against a small server that remembers. The answers read one
 * `summary`: starting a payment turns it to pending, and `become` changes it from the test, as a
 * provider would. The page learns of either when it next asks.
 */
import { OrderPaymentDeliverySection } from '../payments/orderSection/OrderPaymentDeliverySection';
import { PENDING, paymentSummary } from '../payments/testing/paymentSummary';
import type { OrderPaymentSummary } from '../records/payments/orderPaymentSummary';
import { type Answers, openPart } from './openScreen';

/**
 * Gives orders without an id of their own "page-order-1", "page-order-2" and so on, so that
 * nothing kept under an order's id passes from one test to the next.
 */
let made = 0;

interface Options {
  /** To come back to an order. */
  orderId?: string;
  /**
   * Opens the part as the signed-in customer; otherwise an agent is assisting.
   */
  own?: boolean;
  answers?: Answers;
  personalSale?: boolean;
  foodOrder?: boolean;
}

/** Opens what the page of an order says of its payment. `AT` in the calls of `answers` stands for the order's own path. */
export async function openPayment(
  first: Partial<OrderPaymentSummary> = {},
  { orderId = `page-order-${++made}`, own, answers, ...kind }: Options = {},
) {
  const at = `/consumer/orders/${orderId}`;
  let summary = paymentSummary({ order_id: orderId, ...first });
  const given: Answers = {
    'GET /consumer/payment-methods/available': {
      providers: [{ provider: 'MTN' }, { provider: 'AIRTEL' }],
      card_brands: [{ brand: 'VISA' }],
    },
    [`GET ${at}/payment`]: () => summary,
    [`POST ${at}/payment/check`]: () => summary,
    [`POST ${at}/payment/attempts`]: () => {
      summary = { ...summary, ...PENDING };
      return {};
    },
    ...Object.fromEntries(Object.entries(answers ?? {}).map(([call, answer]) => [call.replace('AT', at), answer])),
  };
  const shop = await openPart(<OrderPaymentDeliverySection orderId={orderId} {...kind} />, given, { assisted: !own });
  return {
    ...shop,
    orderId,
    // The id comes last, so `fields` cannot turn the summary into one of another order.
    become: (fields: Partial<OrderPaymentSummary>) => {
      summary = { ...summary, ...fields, order_id: orderId };
    },
    payments: () => shop.calls(`POST ${at}/payment/attempts`).map(({ body }) => body),
  };
}
