import { ThemedText } from '@marevo/ui';
import type { AssetListingSummary } from '../../records/assets/AssetListing';
import { joined } from '../../texts/joined';
import { motorFact, motorFacts } from '../facts/motorFact';
import { motorPrice } from '../facts/motorPrice';
import { motorCheckLabel, trustCheck } from '../trust/trustChecks';
import { ComparedColumns, type ComparedLine, linesOf } from './ComparedColumns';

/** Vehicles beside each other. */
export const MotorCompare = ({ listings }: { listings: readonly AssetListingSummary[] }) => (
  <>
    <ThemedText variant="bodySmall" tone="muted">
      Swipe sideways to compare. Asking prices are not completed sale prices. Seller details are not verified facts.
    </ThemedText>
    <ComparedColumns listings={listings} lines={vehicleLines(listings)} see="See vehicle" />
  </>
);

function vehicleLines(listings: readonly AssetListingSummary[]): ComparedLine[] {
  const check = (dimension: string) => (listing: AssetListingSummary) =>
    motorCheckLabel(trustCheck(listing.trust, dimension));
  return linesOf(listings, [
    ['Asking price', ({ askingPrice, currency }) => motorPrice(askingPrice, currency)],
    ['Location', ({ town, district }) => joined([town, district], ', ')],
    ...motorFacts({}).map(
      ([label], place) => [label, ({ vehicle }: AssetListingSummary) => motorFacts(vehicle ?? {})[place]?.[1]] as const,
    ),
    ['Logbook (seller)', ({ vehicle }) => motorFact(vehicle?.logbook_available)],
    ['Known defects (seller)', ({ vehicle }) => motorFact(vehicle?.known_defects)],
    ['Availability', ({ state }) => motorFact(state)],
    ['Seller authority check', check('SELLER_AUTHORITY')],
    ['Physical inspection check', check('PHYSICAL_INSPECTION')],
  ]);
}
