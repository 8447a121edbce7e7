import { stateOf } from '../server/World';
import { newId } from './newId';

/** A business that buys from a shop again and again, or asked to. */
export interface RegularShop {
  id: string;
  businessId: string;
  shopId: string;
  status: 'REQUESTED' | 'ACTIVE' | 'SUSPENDED' | 'ENDED';
  freeDelivery: boolean;
  updatedAt: string;
  prices: SpecialPrice[];
}

/** What a regular buyer pays in place of the usual price. */
export interface SpecialPrice {
  id: string;
  offerId: string;
  price: number;
  from: string;
  /** Null if the price has no end. */
  until: string | null;
  version: number;
}

export const regularShopsIn = stateOf<RegularShop[]>(() => []);

export const regularShop = (fields: Partial<RegularShop> = {}): RegularShop => ({
  id: newId('relationship'),
  businessId: 'customer',
  shopId: 'owino',
  status: 'REQUESTED',
  freeDelivery: false,
  updatedAt: '2026-01-05T08:00:00.000Z',
  prices: [],
  ...fields,
});
