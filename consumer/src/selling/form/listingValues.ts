import { typedAmount } from '@marevo/ui';
import type { ListingChanges } from '../../api/calls/ownListings';
import type { PackedMeasurements, PersonalListing } from '../../records/selling/PersonalListing';
import { partDescription } from './partWords';

/** What the form shows, checks and sends: the unsaved change if there is one, otherwise what the listing says. */
export interface ListingValues {
  categoryId: string;
  title: string;
  /** In digits. Empty if what was typed can't be read. */
  price: string;
  condition: string;
  conditionNote: string;
  facts: Record<string, string>;
  packed?: PackedMeasurements | null;
  stationId: string;
  sellerPaysDelivery: boolean;
  description: string;
  /** The seller's own words. Empty if a part is described by its name and condition. */
  ownDescription: string;
}

export function listingValues(
  changes: ListingChanges,
  listing: PersonalListing | undefined,
  hasPartWords: boolean,
): ListingValues {
  const title = changes.title ?? listing?.title ?? '';
  const condition = changes.condition ?? listing?.condition ?? '';
  const ownDescription = changes.description ?? savedDescription(listing, hasPartWords);
  return {
    categoryId: changes.categoryId ?? listing?.category_id ?? '',
    title,
    price: typedAmount(changes.price ?? (listing?.price == null ? '' : String(Number(listing.price)))) ?? '',
    condition,
    conditionNote: changes.conditionNote ?? listing?.condition_note ?? '',
    facts: changes.facts ?? listing?.facts ?? {},
    packed: changes.packedMeasurements === undefined ? listing?.packed_measurements : changes.packedMeasurements,
    stationId: changes.originStationId ?? listing?.origin?.station_id ?? '',
    sellerPaysDelivery: changes.sellerPaysDelivery ?? listing?.seller_pays_delivery ?? false,
    description: hasPartWords ? partDescription(title, condition, ownDescription) : ownDescription,
    ownDescription,
  };
}

/** Leaves out a description that was made of a part's name and condition, so that it changes with them. */
function savedDescription(listing: PersonalListing | undefined, hasPartWords: boolean): string {
  const saved = listing?.description ?? '';
  const isMade = hasPartWords && saved === partDescription(listing?.title ?? '', listing?.condition ?? '');
  return isMade ? '' : saved;
}
