import { type CardBrand, cardPaymentBody } from '@marevo/ui';
import { path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { DeliveryPartnerContact, OrderTracking } from '../../records/orders/orderTracking';
import type { OrderPaymentSummary } from '../../records/payments/orderPaymentSummary';
import type { PaymentReceipt } from '../../records/payments/paymentReceipt';
import type { ReceiptDocument } from '../../records/payments/receiptDocument';
import { get, getLive, post, remove } from '../call';

export const getOrderPayment = async (orderId: string) =>
  getLive<OrderPaymentSummary>(path`/consumer/orders/${orderId}/payment`);

/** Makes the server ask the provider first. */
export const checkOrderPayment = async (orderId: string) =>
  withRecord(post<OrderPaymentSummary>(path`/consumer/orders/${orderId}/payment/check`));

interface MobileMoneyPayment {
  /** The summary's `amount_due`, exactly as it came. */
  amount: string;
  provider?: string;
  /** Only if another number than the customer's own pays. */
  msisdn?: string;
}

export const payOrder = async (orderId: string, payment: MobileMoneyPayment) =>
  post(path`/consumer/orders/${orderId}/payment/attempts`, payment);

/** The page on which a card pays, for `openCardCheckout`. */
type CardPage = { checkout_url?: string | null } | null;

export const payOrderByCard = async (orderId: string, brand: CardBrand, amount?: string) =>
  post<CardPage>(path`/consumer/orders/${orderId}/payment/attempts`, {
    ...cardPaymentBody(brand),
    ...(amount !== undefined && { amount }),
  });

export const resumeOrderCard = async (orderId: string) =>
  post<CardPage>(path`/consumer/orders/${orderId}/payment/resume-card`);

/** A link through which somebody else can pay: the API's address with `path` behind it. */
export const createPaymentRequest = async (orderId: string) =>
  withRecord(post<{ path: string; payment_request_id: string }>(path`/consumer/orders/${orderId}/payment-request`));

export const cancelPaymentRequest = async (orderId: string) =>
  remove(path`/consumer/orders/${orderId}/payment-request`);

export const getPaymentReceipts = async (orderId: string) =>
  getLive<{ receipts: PaymentReceipt[] }>(path`/consumer/orders/${orderId}/payment/receipts`);

export const getPaymentReceiptPdf = async (orderId: string, reference: string) =>
  getLive<ReceiptDocument>(path`/consumer/orders/${orderId}/payment/receipts/${reference}/pdf`);

export const getOrderTracking = async (orderId: string) =>
  get<OrderTracking>(path`/consumer/orders/${orderId}/tracking`);

/** The tracking as it stands now, never from the phone. */
export const getOrderTrackingNow = async (orderId: string) =>
  getLive<OrderTracking>(path`/consumer/orders/${orderId}/tracking`);

export const getDeliveryContact = async (orderId: string) =>
  get<DeliveryPartnerContact>(path`/consumer/orders/${orderId}/delivery-contact`);
