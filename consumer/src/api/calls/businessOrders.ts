import { path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { OfBusiness } from '../../records/business/marketplace';
import type { BusinessOrder, BusinessOrderRow } from '../../records/business/orders';
import type { ReceiptDocument } from '../../records/payments/receiptDocument';
import { getLive, post } from '../call';

const orderPath = (businessId: string, orderId: string) => path`/consumer/businesses/${businessId}/orders/${orderId}`;

export const readBusinessOrders = async (businessId: string) =>
  getLive<OfBusiness & { orders: BusinessOrderRow[] }>(path`/consumer/businesses/${businessId}/orders`);

export const readBusinessOrder = async (businessId: string, orderId: string) =>
  getLive<BusinessOrder>(orderPath(businessId, orderId));

export interface BusinessOrderAction {
  /** The last part of the path: "pay", "check-payment", "pin", "receive", "close-receiving", or the path of a claim. */
  action: string;
  body?: object;
}

/** Returns the changed order; for "pin", the PIN. */
export const actBusinessOrder = async <Answer extends OfBusiness = BusinessOrder>(
  businessId: string,
  orderId: string,
  { action, body = {} }: BusinessOrderAction,
) => withRecord(post<Answer>(`${orderPath(businessId, orderId)}/${action}`, body));

/** The address at which a card payment that was begun can be finished, if there is one. */
export const resumeBusinessCard = async (businessId: string, orderId: string) =>
  post<{ checkout_url: string }>(`${orderPath(businessId, orderId)}/resume-card`);

export const businessPaymentReceiptPdf = async (businessId: string, orderId: string, reference: string) =>
  getLive<ReceiptDocument>(orderPath(businessId, orderId) + path`/payment-receipts/${reference}/pdf`);
