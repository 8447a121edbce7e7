/*
 * Turns requests and offers into the short texts and yes-or-no answers that the cards and actions
 * need. Whether an offer is open is decided here once, for the buttons, the facts and the check
 * after a lost answer.
 */
import { countOf, formatDeadline, formatUgx } from '@marevo/ui';
import type { ProductRequest, ProductRequestOffer } from '../../api/calls/productRequests';
import { joined } from '../../texts/joined';

export const PRODUCT_REQUEST_STATUS_LABEL = {
  OPEN: 'Waiting for merchants',
  MATCHING: 'Merchants are looking',
  OFFERS_AVAILABLE: 'Offers to review',
  FULFILLED: 'Offer accepted',
  CANCELLED: 'Cancelled',
  EXPIRED: 'Ended without an order',
  CLOSED: 'Closed by Marevo',
};

/** Something has come of the request. */
export const hasGoodNews = ({ status }: ProductRequest): boolean =>
  status === 'OFFERS_AVAILABLE' || status === 'FULFILLED';

/**
 * Null and undefined leave a part out, while a budget of 0 would still be shown.
 */
export const requestFacts = ({ category_name, brand, quantity, budget_max, expires_at }: ProductRequest): string =>
  joined(
    [
      category_name,
      brand,
      `Quantity ${quantity}`,
      budget_max == null ? undefined : `Budget ${formatUgx(budget_max)}`,
      expires_at ? `Open until ${formatDeadline(expires_at)}` : undefined,
    ],
    ' · ',
  );

/** The customer can still accept or decline the offer. */
export const isOpenOffer = ({ status }: ProductRequestOffer): boolean => status === 'SUBMITTED';

/**
 * An open offer reads like "Fan 16" · Kasozi · Merchant says ready in 1 hour". After an answer its
 * status follows in small letters, such as "accepted".
 */
export const requestOfferFacts = (offer: ProductRequestOffer): string =>
  joined(
    [
      offer.product_name,
      offer.merchant_name,
      offer.ready_in_hours == null ? undefined : `Merchant says ready in ${countOf(offer.ready_in_hours, 'hour')}`,
      isOpenOffer(offer) ? undefined : offer.status.toLowerCase(),
    ],
    ' · ',
  );
