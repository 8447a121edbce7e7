import { path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { PartCompatibility } from '../../records/goods/partCompatibility';
import { apiFetch } from '../apiFetch';
import { ask, getLive, post, remove } from '../call';

/** The second-hand things that the customer wants to buy. */
export interface UsedBasket {
  items?: UsedBasketLine[] | null;
}

export interface UsedBasketLine {
  listing_id: string;
  title?: string;
  price?: number | null;
  photo?: string | null;
  /** False if somebody else has bought it meanwhile. */
  available?: boolean;
  price_changed?: boolean;
  condition?: string | null;
  category_id?: string | null;
  quantity?: number;
  /** Only for vehicle parts. */
  motors_purchase?: { compatibility?: PartCompatibility | null } | null;
}

export const getUsedBasket = () => getLive<UsedBasket>('/consumer/c2c/basket');

export const addToBasket = (listingId: string) => withRecord(post<UsedBasket>('/consumer/c2c/basket', { listingId }));

export const removeFromBasket = async (listingId: string) =>
  withRecord(remove<UsedBasket>(path`/consumer/c2c/basket/${listingId}`));

interface UsedPickupPoints {
  town?: string | null;
  note?: string | null;
  options?: UsedPickupPoint[] | null;
  /** An agent can also bring the things to a saved place in their sellers' town. */
  direct_delivery_enabled?: boolean;
}

export interface UsedPickupPoint {
  station_id: string;
  name: string;
  address?: string | null;
  town?: string | null;
}

export const findUsedPickupPoints = (listingIds: string[]) =>
  ask<UsedPickupPoints>('/consumer/c2c/checkout/pickup-points', { listingIds });

/** Where the things go: to a pickup point, or to a saved place of the customer. */
export type UsedDestination =
  | { deliveryMethod: 'PUDO'; destinationStationId: string }
  | { deliveryMethod: 'DIRECT'; destinationSavedLocationId: string };

export interface UsedQuote {
  /** One part for each seller. */
  parts?:
    | {
        items?: { title?: string | null }[] | null;
        item_total?: number | null;
        delivery_fee?: number | null;
        seller_covers_delivery?: boolean;
      }[]
    | null;
  total?: number | null;
  note?: string | null;
  payment_enabled?: boolean;
  /** Names this quote to the checkout. */
  routeFingerprint?: string;
}

export const quoteUsed = (request: UsedDestination & { listingIds: string[] }) =>
  ask<UsedQuote>('/consumer/c2c/checkout/quote', request);

export type UsedCheckoutRequest = UsedDestination & {
  listingIds: string[];
  /** The total that the customer has seen. The server refuses if it has changed. */
  expectedTotal: string;
  routeFingerprint?: string;
  /** Stays the same on each try, so that there is only one order. */
  clientRequestId: string;
};

interface UsedCheckoutResult {
  order_id?: string;
  deliveryPin?: string | null;
}

/** `onArrived` is called as soon as the answer is here, even if the session has ended meanwhile. */
export const checkoutUsed = (request: UsedCheckoutRequest, onArrived: (result: UsedCheckoutResult) => void) =>
  withRecord(
    apiFetch<UsedCheckoutResult | null>('/consumer/c2c/checkout', {
      method: 'POST',
      body: request,
      onArrived: (answer) => onArrived(answer as UsedCheckoutResult),
    }),
  );
