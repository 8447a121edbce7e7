/*
 * Turns property listings into rows for the shared table. Unlike a fixed list of facts, the middle
 * rows depend on what the listings hold, while price, location, occupancy, checks and availability
 * are there for every comparison.
 */
import { ThemedText } from '@marevo/ui';
import type { AssetListingSummary } from '../../records/assets/AssetListing';
import { motorPrice } from '../facts/motorPrice';
import { propertyFact, propertyFacts, propertyLocation } from '../facts/propertyFacts';
import { propertyTrustLabel, trustCheck } from '../trust/trustChecks';
import { ComparedColumns, type ComparedLine, linesOf } from './ComparedColumns';

/** Property beside each other. */
export const PropertyCompare = ({ listings }: { listings: readonly AssetListingSummary[] }) => (
  <>
    <ThemedText variant="bodySmall" tone="muted">
      Swipe sideways to compare. Prices are seller asking prices. Property facts are seller statements; recorded checks
      are not a new verification.
    </ThemedText>
    <ComparedColumns listings={listings} lines={propertyLines(listings)} see="See property" />
  </>
);

function propertyLines(listings: readonly AssetListingSummary[]): ComparedLine[] {
  // Keyed by the listing object itself, not its ID, so `linesOf` below must get the same objects
  // or every lookup misses.
  const facts = new Map(listings.map((one) => [one, new Map(propertyFacts(one.property ?? {}, one.kind))]));
  // Only the facts that one of the listings has: bare land has no rooms to compare.
  const labels = new Set([...facts.values()].flatMap((known) => [...known.keys()]));
  const check = (dimension: string) => (listing: AssetListingSummary) =>
    propertyTrustLabel(trustCheck(listing.trust, dimension));
  // The labels come in the order in which they were first met. With two plots and a house of 3
  // bedrooms, the plots return undefined for "Bedrooms" and `linesOf` fills in "Not provided".
  return linesOf(listings, [
    ['Asking price', ({ askingPrice, currency }) => motorPrice(askingPrice, currency)],
    ['Location', propertyLocation],
    ...[...labels].map((label) => [label, (one: AssetListingSummary) => facts.get(one)?.get(label)] as const),
    ['Occupancy', ({ property }) => propertyFact(property?.occupancy)],
    ['Authority check (recorded)', check('SELLER_AUTHORITY')],
    ['Official search (recorded)', check('OFFICIAL_SEARCH')],
    ['Availability', ({ state }) => propertyFact(state)],
  ]);
}
