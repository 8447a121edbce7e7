import { cachedRead, cardPaymentBody, isCardBrand, openCardCheckout } from '@marevo/ui';
import { orEmpty, path, query } from '@marevo/ui/client';
import type { Reviewable } from '../../records/goods/reviews';
import type { DigitalOpenResult, NonPhysicalOrderItems } from '../../records/orders/nonPhysicalItems';
import type { OrderPickup } from '../../records/orders/orderPickup';
import type { OrderPricing } from '../../records/orders/orderPricing';
import type { OrderRecord } from '../../records/orders/orderRecord';
import { apiFetch } from '../apiFetch';
import { get, getLive, post } from '../call';

/** A row in the customer's list of orders. */
export interface OrderSummary {
  order_id: string;
  state: string;
  /** The state of the order as a whole, which says more than `state`. */
  rollup_state?: string | null;
  created_at: string;
  fulfillment_type?: string;
}

export const listOrders = () => cachedRead('orders', () => orEmpty<OrderSummary>(get('/consumer/orders')));

/** Adds an empty list of lines if the server left it out: much of the page reads them. */
const withLines = <Order extends OrderRecord | null | undefined>(order: Order) =>
  order && { ...order, lines: order.lines ?? [] };

/** Null if the customer has no such order. */
export const getOrderDetail = (orderId: string) =>
  cachedRead(`order:${orderId}`, async () =>
    withLines(await apiFetch<OrderRecord | undefined>(path`/consumer/orders/${orderId}`, { mayBeEmpty: true })),
  );

/** The order as it stands now, never from the phone. */
export const getOrderNow = async (orderId: string) =>
  withLines(await getLive<OrderRecord | null>(path`/consumer/orders/${orderId}`));

/** @public */
export const getOrderStatus = async (orderId: string) => get(path`/consumer/orders/${orderId}/status`);

export const getOrderPickup = async (orderId: string) =>
  get<{ pickups: OrderPickup[] }>(path`/consumer/orders/${orderId}/pickup`);

export const getOrderPricing = async (orderId: string) => get<OrderPricing>(path`/consumer/orders/${orderId}/pricing`);

/** The digital items and services of an order. */
export const getNonPhysicalItems = async (orderId: string) =>
  get<NonPhysicalOrderItems | null>(path`/consumer/orders/${orderId}/non-physical`);

export const openDigitalItem = async (itemId: string) =>
  post<DigitalOpenResult | null>(path`/consumer/digital-items/${itemId}/open`, {});

export interface PurchaseHistory {
  usual?: {
    product_id: string;
    merchant_id: string;
    merchant_product_id: string;
    purchase_count: number;
    /** Whether the usual seller still offers it. */
    currently_available: boolean;
  } | null;
  purchases?: { product_id: string; merchant_id: string; purchased_at: string; unit_price: string }[] | null;
}

/** What the customer bought before, and usually buys. */
export const getPurchaseHistory = (productId?: string | null) =>
  get<PurchaseHistory>(`/consumer/purchase-history${query({ productId })}`);

interface Payment {
  amount: number;
  /** "MTN", "AIRTEL" or a card brand. */
  provider: string;
}

/**
 * Opens the card page when the server names one. It takes money without a request key, so a second call may take it
 * twice: the app pays by `useOrderPayment`, which looks first.
 * @public
 */
export async function initiatePayment(orderId: string, { amount, provider }: Payment) {
  const payment = { amount, ...(isCardBrand(provider) ? cardPaymentBody(provider) : { provider }) };
  const answer = await post<{ checkout_url?: string | null } | null>(path`/consumer/orders/${orderId}/pay`, payment);
  if (answer?.checkout_url) await openCardCheckout(answer.checkout_url);
  return answer;
}

/** @public */
export const confirmDelivery = async (orderId: string) => post(path`/consumer/orders/${orderId}/confirm`);

/** @public */
export const disputeDelivery = async (orderId: string) => post(path`/consumer/orders/${orderId}/dispute`);

/** @public */
export const submitDisputeEvidence = async (orderId: string, evidence: object) =>
  post(path`/consumer/orders/${orderId}/evidence`, evidence);

export const reportDeliveryProblem = async (
  orderId: string,
  problem: { evidenceType: 'TEXT'; descriptionText: string },
) => post(path`/consumer/orders/${orderId}/report-problem`, problem);

/** Asks the office for help if the PIN of an order is not on the agent's phone. */
export const requestAssistedPinHelp = async (orderId: string) =>
  post(path`/consumer/orders/${orderId}/assisted-pin-help`, {});

interface AuthenticityReport {
  merchantProductId: string;
  reason: 'SUSPECTED_COUNTERFEIT';
  note: string;
}

export const reportAuthenticity = async (orderId: string, report: AuthenticityReport) =>
  post(path`/consumer/orders/${orderId}/authenticity-reports`, report);

/** What in an order may be reviewed. */
export const listReviewables = async (orderId: string) =>
  orEmpty<Reviewable>(get(path`/consumer/orders/${orderId}/reviewables`));
