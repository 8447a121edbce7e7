import { type BadgeTone, formatUgx } from '@marevo/ui';
import type { ListingSearchRow } from '../../api/calls/listings';

/** An offer in one sentence, for those who hear the screen. */
export function listingName({ name, price, merchant_name, merchant_city }: ListingSearchRow): string {
  return [name, formatUgx(price), `from ${merchant_name}`, merchant_city].filter(Boolean).join(', ');
}

/** What a buyer must know about the stock; nothing while there is enough. */
export function stockBadge(availability: string): { label: string; tone: BadgeTone } | undefined {
  if (availability === 'IN_STOCK') return undefined;
  if (availability === 'LOW_STOCK') return { label: 'Low stock', tone: 'neutral' };
  return { label: availability === 'UNAVAILABLE' ? 'Unavailable' : 'Out of stock', tone: 'alert' };
}
