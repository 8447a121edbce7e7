import { stateOf } from '../server/World';
import { newId } from './newId';

/** A delivery price that was told to a customer. The order that they place names it by its `ref`. */
export interface QuotedDelivery {
  ref: string;
  customerId: string;
  /** The cart as it was priced. */
  cartId: string;
  cartVersion: number;
  deliveryTotal: number;
  orderTotal: number;
  /** "STANDARD", "PRIORITY" or another one. */
  service: string;
  /** What brings it, in words. */
  vehicle: string;
  /** Something comes from another town. */
  isInterCity: boolean;
  /** How much less the delivery would cost without all of these shops together. */
  savedWithout: (shops: string[]) => number;
  /** When the chosen service brings it. */
  estimate?: { earliest: string; latest: string };
  expiresAt: string;
}

/** By ref. */
export const quotedDeliveriesIn = stateOf(() => new Map<string, QuotedDelivery>());

export const quotedDelivery = (fields: Omit<QuotedDelivery, 'ref'>): QuotedDelivery => ({
  ref: newId('quote'),
  ...fields,
});
