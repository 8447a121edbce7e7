import { ApiError } from '@marevo/ui/client';
import { getPurchaseOrder } from '../api/calls/purchaseOrders';
import { getSale } from '../api/calls/sales';
import type { WholesalePurchaseOrder } from '../records/PurchaseOrder';

export type OrderSide = 'BUYER' | 'SELLER';

/** An order as one of its two sides reads it. */
export interface SeenOrder {
  side: OrderSide;
  detail: WholesalePurchaseOrder;
}

interface AskedOrder {
  id: string;
  /** Left out, the order is looked for among those that the business bought, then among those that it sold. */
  side?: OrderSide;
  canBuy: boolean;
  canSell: boolean;
}

export async function readOrder({ id, side, canBuy, canSell }: AskedOrder): Promise<SeenOrder> {
  if (side === 'SELLER' || (!side && !canBuy)) return { side: 'SELLER', detail: await getSale(id) };
  try {
    return { side: 'BUYER', detail: await getPurchaseOrder(id) };
  } catch (error) {
    const isOfAnother = error instanceof ApiError && (error.status === 403 || error.status === 404);
    if (side || !canSell || !isOfAnother) throw error;
    return { side: 'SELLER', detail: await getSale(id) };
  }
}
