import type { ListingChanges } from '../../api/calls/ownListings';
import type { PersonalListing } from '../../records/selling/PersonalListing';

type Field = Exclude<keyof ListingChanges, 'originSelectedBy' | 'aiAssisted'>;

/** What each field is called, and where a listing has it. */
const FIELDS: Record<Field, [name: string, of: (listing: PersonalListing) => unknown]> = {
  title: ['name', ({ title }) => title],
  description: ['description', ({ description }) => description],
  categoryId: ['category', ({ category_id }) => category_id],
  condition: ['condition', ({ condition }) => condition],
  conditionNote: ['damage', ({ condition_note }) => condition_note],
  facts: ['details', ({ facts }) => facts],
  price: ['price', ({ price }) => price],
  sellerPaysDelivery: ['who pays delivery', ({ seller_pays_delivery }) => seller_pays_delivery],
  packedMeasurements: ['packed size', ({ packed_measurements }) => packed_measurements],
  originStationId: ['pickup point', ({ origin }) => origin?.station_id],
};

const ENTRIES = Object.entries(FIELDS) as [Field, (typeof FIELDS)[Field]][];

/** A value without what the server writes in another way: blanks around a text, decimals of a price, missing answers. */
function plain(value: unknown): string {
  if (typeof value === 'object' && value !== null) {
    const parts = Object.entries(value).map(([key, part]) => (plain(part) ? `${key}: ${plain(part)}` : ''));
    return parts.filter(Boolean).sort().join('\n');
  }
  const text = String(value || '').trim();
  return /^\d+(\.\d+)?$/.test(text) ? String(Number(text)) : text;
}

/** Whether a listing says all of this already. */
export const holdsChanges = (listing: PersonalListing, changes: ListingChanges): boolean =>
  ENTRIES.every(([field, [, of]]) => !(field in changes) || plain(of(listing)) === plain(changes[field]));

/** What somebody else has changed, in words for the seller. */
export const changedNames = (before: PersonalListing, now: PersonalListing): string[] =>
  ENTRIES.filter(([, [, of]]) => plain(of(before)) !== plain(of(now))).map(([, [name]]) => name);
