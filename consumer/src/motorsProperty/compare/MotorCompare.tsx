/*
 * Turns vehicle listings into rows of text and gives them to the shared table, under a note on
 * what the figures do not prove. Each row pairs a label with a function that reads one listing,
 * and `linesOf` runs it for all of them.
 */
import { ThemedText } from '@marevo/ui';
import type { AssetListingSummary, VehicleFacts } from '../../records/assets/AssetListing';
import { joined } from '../../texts/joined';
import { motorPrice } from '../facts/motorPrice';
import {
  vehicleDetailMileage,
  vehicleDetailValue,
  vehicleDetailYear,
  vehicleListingState,
} from '../facts/vehicleDetails';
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
  // Takes the field first and the listing later, so `fact('condition')` fits as a row's reader. A
  // listing without `vehicle` passes undefined on.
  const fact = (field: keyof VehicleFacts) => (listing: AssetListingSummary) =>
    vehicleDetailValue(listing.vehicle?.[field]);
  // The label follows from more than the status: a `PASSED` check that expired in 2020 reads
  // "Check expired", and a listing without checks reads "Not checked".
  const check = (dimension: string) => (listing: AssetListingSummary) =>
    motorCheckLabel(trustCheck(listing.trust, dimension));
  return linesOf(listings, [
    ['Asking price', ({ askingPrice, currency }) => motorPrice(askingPrice, currency)],
    ['Location', ({ town, district }) => joined([town, district], ', ')],
    ['Year', ({ vehicle }) => vehicleDetailYear(vehicle?.model_year)],
    ['Condition', fact('condition')],
    ['Mileage', ({ vehicle }) => vehicleDetailMileage(vehicle ?? {})],
    ['Transmission', fact('transmission')],
    ['Fuel', fact('fuel_type')],
    ['Logbook (seller)', fact('logbook_available')],
    ['Known defects (seller)', fact('known_defects')],
    ['Availability', ({ state }) => vehicleListingState(state)],
    ['Seller authority check', check('SELLER_AUTHORITY')],
    ['Physical inspection check', check('PHYSICAL_INSPECTION')],
  ]);
}
