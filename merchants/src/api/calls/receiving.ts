/*
 * Calls for a buyer who counts in delivered wholesale goods. An order's id leads to its sheet, its
 * receipts, the close of receiving and the reconciliation. `postReceiptLine` alone goes by the id
 * of a receipt line, so the two kinds of id must not be mixed up.
 */
import { path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { GoodsReceipt, ReceivingReconciliation, ReceivingSheet } from '../../records/GoodsReceiving';
import type { ReceivingQueue } from '../../records/Procurement';
import { getLive, post } from '../call';

/** The orders whose goods wait to be counted. */
export const receivingQueue = () => getLive<ReceivingQueue>('/merchants/wholesale/receiving');

export const receivingSheet = async (orderId: string) =>
  getLive<ReceivingSheet>(path`/merchants/wholesale/purchase-orders/${orderId}/receiving`);

/**
 * The answer may come without a `receipt_number`, so callers must cope with a receipt that has
 * none.
 */
export const receiveGoods = async (orderId: string, receipt: GoodsReceipt) =>
  withRecord(
    post<{ receipt_number?: string }>(path`/merchants/wholesale/purchase-orders/${orderId}/receipts`, receipt),
  );

/**
 * Sends no body; the path alone tells which order is closed.
 */
export const closeReceiving = async (orderId: string) =>
  post(path`/merchants/wholesale/purchase-orders/${orderId}/receipts/close`);

/** Puts received goods that are in order into the buyer's own stock. */
export const postReceiptLine = async (receiptLineId: string, buyer_merchant_product_id?: string) =>
  post(
    path`/merchants/wholesale/receipts/${receiptLineId}/post`,
    buyer_merchant_product_id ? { buyer_merchant_product_id } : {},
  );

export const buyerReconciliation = async (orderId: string) =>
  getLive<ReceivingReconciliation>(path`/merchants/wholesale/purchase-orders/${orderId}/reconciliation`);
