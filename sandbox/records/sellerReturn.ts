import { stateOf } from '../server/World';
import { newId } from './newId';
import type { PaymentAttempt } from './orderPayment';

/** What a person who sold something does about its return. */
export interface SellerReturn {
  /** Tries to pay the sale fee, newest first. */
  feePayments: PaymentAttempt[];
  /** The seller can do nothing until the support has checked this older sale. */
  isReviewed: boolean;
  /** The seller has asked for the PIN with which the thing is fetched. */
  hasPin?: boolean;
  /** The listing in which the seller offers the thing again. */
  relistedAs?: string;
}

/** By the id of the return. */
export const sellerReturnsIn = stateOf(() => new Map<string, SellerReturn>());

export function sellerReturn(fields: Partial<SellerReturn> = {}): SellerReturn {
  return { feePayments: [], isReviewed: false, ...fields };
}

/** Something that its buyer never fetched: it waits for its seller. */
export interface UncollectedItem {
  id: string;
  sellerId: string;
  name: string;
  state: 'AT_ORIGIN_PUDO' | 'SELLER_RECEIVED';
  stationId: string;
  collectBy: string;
}

export const uncollectedItemsIn = stateOf<UncollectedItem[]>(() => []);

export function uncollectedItem(fields: Partial<UncollectedItem> = {}): UncollectedItem {
  return {
    id: newId('uncollected'),
    sellerId: 'customer',
    name: 'Radio with solar panel',
    state: 'AT_ORIGIN_PUDO',
    stationId: 'pudo-wandegeya',
    collectBy: new Date().toISOString(),
    ...fields,
  };
}
