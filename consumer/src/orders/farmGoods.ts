import { lookUp, type OrderState } from '@marevo/ui';
import { isRecord } from '@marevo/ui/client';
import { farmPackLabel, validFarmPack } from '../catalogue/farm/farmPack';
import type { PackSize } from '../records/goods/packSize';
import type { PurchasedItem } from '../records/orders/orderRecord';

/** How an item of the farm marketplace was sold. */
interface FarmGoodsPurchase {
  version: 1;
  category_id: string;
  group_id: string;
  /** Null if its size was not stated. */
  pack: PackSize | null;
}

const SLUG = /^[a-z\d-]{1,150}$/;

const isSlug = (value: unknown): value is string => typeof value === 'string' && SLUG.test(value);

/** What an order says of farm goods; null for anything else. */
export function parseFarmGoodsPurchase(value: unknown): FarmGoodsPurchase | null {
  if (!isRecord(value)) return null;
  const { version, category_id, group_id, pack } = value;
  if (version !== 1 || !isSlug(category_id) || !isSlug(group_id) || !group_id.startsWith('farm-')) return null;
  if (pack === null) return { version, category_id, group_id, pack };
  return validFarmPack(pack)
    ? { version, category_id, group_id, pack: { quantity: pack.quantity, unit: pack.unit } }
    : null;
}

export function farmGoodsOrderKind(items: readonly PurchasedItem[]): 'none' | 'mixed' | 'farm' {
  const farm = items.filter((item) => parseFarmGoodsPurchase(item.farm_goods_purchase)).length;
  if (farm === 0) return 'none';
  return farm === items.length ? 'farm' : 'mixed';
}

export function farmGoodsPackText(value: unknown): string | null {
  const purchase = parseFarmGoodsPurchase(value);
  if (!purchase) return null;
  return purchase.pack ? `Each selling unit: ${farmPackLabel(purchase.pack)}` : 'Pack size was not stated';
}

const STATUS: Partial<Record<OrderState, string>> = {
  NEW: 'Waiting for the seller',
  MERCHANT_NOTIFIED: 'Waiting for the seller',
  MERCHANT_ACCEPTED: 'Seller accepted',
  PREPARING: 'Seller is preparing your items',
  READY: 'Items prepared',
  READY_FOR_PICKUP: 'Ready for collection',
  AWAITING_RIDER_ASSIGNMENT: 'Delivery being arranged',
  RIDER_ASSIGNED: 'Delivery being arranged',
  PICKED_UP: 'Collected from seller',
  OUT_FOR_DELIVERY: 'On the way',
  CUSTOMER_COLLECTED: 'Collected',
  CUSTOMER_CONFIRMATION_PENDING: 'Receipt confirmation needed',
  CUSTOMER_CONFIRMED: 'Receipt confirmed',
  SETTLEMENT_ELIGIBLE: 'Receipt recorded',
  COMPLETE: 'Order completed',
  MERCHANT_REJECTED: 'Seller could not accept',
  ITEM_UNAVAILABLE: 'Item unavailable',
  SUBSTITUTION_OFFERED: 'Seller offered a different item',
  PARTIALLY_FULFILLED: 'Only part of your order fulfilled',
  CUSTOMER_CANCELLED: 'Cancelled',
  CANCELLED: 'Cancelled',
  DELIVERY_FAILED: 'Delivery problem',
  REDELIVERY_SCHEDULED: 'Another delivery arranged',
  RETURNED_TO_MERCHANT: 'Returned to seller',
  DISPUTED: 'Marevo is checking a problem',
  HELD_FOR_INVESTIGATION: 'Marevo is checking a problem',
  RESOLVED_RELEASE: 'Decision recorded — check payment details',
  RESOLVED_REFUND: 'Refund decision recorded — check payment details',
};

/** Where farm goods are, in words that fit them; null if the general label of the state will do. */
export const farmGoodsStatus = (state: string): string | null => lookUp(STATUS, state) ?? null;
