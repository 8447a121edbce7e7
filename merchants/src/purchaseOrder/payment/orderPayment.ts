import { type CardBrand, cardBrandsOf, isMobileNetwork, type MobileNetwork } from '@marevo/ui';
import type { WholesalePaymentMethods } from '../../records/OrderPayment';
import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';

export type PaymentMethod = MobileNetwork | CardBrand;

const UNDER_WAY = ['PROVIDER_REQUEST_SENT', 'INTENT_CREATED', 'UNKNOWN', 'RECONCILING'];

/** The fields of an order that tell of a payment. An order in a list lacks the details. */
export type PayableOrder = Pick<WholesalePurchaseOrder, 'purchase_order_id' | 'payment_pending'> &
  Partial<Pick<WholesalePurchaseOrder, 'order'>>;

/** Whether the server waits for a payment of the order. Either of two fields may say so. */
export const isPaymentUnderWay = ({ order, payment_pending }: PayableOrder): boolean =>
  payment_pending || UNDER_WAY.includes(order?.payment?.state ?? '');

/** What to do about a payment that was sent, in place of paying again. */
export function followUpText(order: WholesalePurchaseOrder): string {
  const { provider, state } = order.order?.payment ?? {};
  if (provider === 'CARD') return 'Finish the existing card payment or check its status. Do not pay again.';
  return state === 'PROVIDER_REQUEST_SENT'
    ? 'Check the phone that is paying and approve the mobile money request. Do not pay again.'
    : 'Check payment status before trying again.';
}

/** How an order may be paid: mobile money takes no amount above the order's limit. */
export function waysToPay(order: WholesalePurchaseOrder, methods?: WholesalePaymentMethods) {
  const isAboveLimit = Number(order.total) > Number(order.payment_limit);
  const takesMobileMoney = !isAboveLimit && methods?.available.some(({ method }) => method === 'MOBILE_MONEY');
  const networks = methods?.providers.map(({ provider }) => provider).filter(isMobileNetwork) ?? [];
  const offered: PaymentMethod[] = [...(takesMobileMoney ? networks : []), ...cardBrandsOf(methods)];
  return { isAboveLimit, offered };
}

/** Whether the buyer pays another amount for the delivery than was named when the order was sent. */
export function hasDeliveryChanged({ delivery }: WholesalePurchaseOrder): boolean {
  const { fee_payer, quoted_fee, locked_fee } = delivery;
  if (fee_payer === 'WHOLESALER' || quoted_fee == null || locked_fee == null) return false;
  return Number(quoted_fee) !== Number(locked_fee);
}
