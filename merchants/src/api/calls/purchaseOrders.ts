/*
 * Calls with which a buyer lists, quotes, changes, submits and cancels wholesale purchase orders,
 * and copies one into the cart. `createPurchaseOrder` answers with a `purchase_order_id`, and that
 * is the `id` the other calls put into their paths. Changing and submitting also carry an
 * `expected_version`, so the caller must know which version it is acting on.
 */
import { path } from '@marevo/ui/client';
import { harmless, withRecord } from '@marevo/ui/writes';
import type { BuyerOrdersOverview } from '../../records/BuyerOrders';
import type { DirectOrderDraft } from '../../records/DirectOrderDraft';
import type { ReorderPreview } from '../../records/OrderPayment';
import type { PurchaseOrderChange, PurchaseOrderQuote } from '../../records/OrderQuote';
import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import type { CartCopyItem, CartCopyResult } from '../../records/StockList';
import { getLive, patch, post } from '../call';

export const listMyPurchaseOrders = () => getLive<BuyerOrdersOverview>('/merchants/wholesale/purchase-orders');

/** The server knows a repeated draft by its `operation_id`. */
export const createPurchaseOrder = (draft: DirectOrderDraft) =>
  withRecord(post<{ purchase_order_id: string }>('/merchants/wholesale/purchase-orders', draft));

/**
 * Being `async`, it turns an error thrown while the path is built into a rejected promise, so
 * callers handle failures in one place.
 */
export const getPurchaseOrder = async (id: string) =>
  getLive<WholesalePurchaseOrder>(path`/merchants/wholesale/purchase-orders/${id}`);

export const quotePurchaseOrder = async (id: string) =>
  getLive<PurchaseOrderQuote>(path`/merchants/wholesale/purchase-orders/${id}/quote`);

export const updatePurchaseOrder = async (id: string, change: PurchaseOrderChange & { expected_version: number }) =>
  patch(path`/merchants/wholesale/purchase-orders/${id}`, change);

/**
 * With a total of "1250.00" and version 3 both go out. With a null, empty or absent total the
 * spread adds no key, and the body is just `{ expected_version: 3 }`.
 */
interface SeenDraft {
  /** The total of the quote; left out or empty if there is none yet. */
  expected_total?: string | null;
  expected_version: number;
}

/** Sends the draft to the shop. Nothing is paid yet. */
export const submitPurchaseOrder = async (id: string, { expected_total, expected_version }: SeenDraft) =>
  post(path`/merchants/wholesale/purchase-orders/${id}/submit`, {
    ...(expected_total && { expected_total }),
    expected_version,
  });

export const cancelPurchaseOrder = async (id: string, reason: string) =>
  harmless(post(path`/merchants/wholesale/purchase-orders/${id}/cancel`, { reason }));

/** A new PIN for the handover. It replaces the one before. */
export const issueDeliveryPin = async (id: string) =>
  harmless(withRecord(post<{ pin: string }>(path`/merchants/wholesale/purchase-orders/${id}/delivery-pin`)));

export const previewPurchaseOrderReorder = async (id: string) =>
  getLive<ReorderPreview>(path`/merchants/wholesale/purchase-orders/${id}/reorder-preview`);

/**
 * Shares the `/reorder` address with no other call here; `copy_to_cart: true` is fixed, and the
 * caller alone decides which `items` go along.
 */
export const copyPurchaseOrderToCart = async (id: string, items: CartCopyItem[]) =>
  harmless(
    post<CartCopyResult>(path`/merchants/wholesale/purchase-orders/${id}/reorder`, { copy_to_cart: true, items }),
  );
