import { formatUgx } from '@marevo/ui';
import type { ListingSearchRow } from '../../api/calls/listings';

/** An offer in one sentence, for those who hear the screen. */
export function listingName({ name, price, merchant_name, merchant_city }: ListingSearchRow): string {
  return [name, formatUgx(price), `from ${merchant_name}`, merchant_city].filter(Boolean).join(', ');
}
