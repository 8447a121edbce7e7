/*
 * Shapes a stored listing for buyers: identifying details are masked or left out, and land gets
 * comparable prices. The same view serves lists and the page, which adds checks, inspections,
 * advice and whether this customer saved the listing. Only the facts of its own vertical are
 * attached, as `vehicle` or `property`.
 */
import type { AssetFacts, AssetListing } from '../../records/assetListing';
import { savedThingsOf } from '../../records/savedThings';
import type { World } from '../../server/World';
import { landSize, SQUARE_METRES } from './landSize';

const masked = (text: unknown) => (text ? `${String(text).slice(0, 3)} ••••` : null);

/**
 * Both identifiers are taken out before the rest is spread, then put back masked, or as null when
 * absent. Any other fact passes through as it is, so a new private one must be named here too.
 */
function vehicleFacts({ vin, registration_number, ...facts }: AssetFacts): AssetFacts {
  return { ...facts, vin: masked(vin), registration_number: masked(registration_number) };
}

/**
 * The title reference is dropped entirely, not masked.
 */
function propertyFacts({ title_reference: _private, ...facts }: AssetFacts, askingPrice: string | null) {
  const size = landSize(facts);
  // Written as a negation because an unknown size is NaN, which `size <= 0` would let through.
  if (!(size > 0)) return facts;
  // Two acres are 8093.72 square metres, so an asking price of 80,000,000 gives 40,000,000 per
  // acre and 400,000 per decimal. Without an asking price the result is null.
  const priceFor = (unit: string) =>
    askingPrice && String(Math.round((Number(askingPrice) / size) * (SQUARE_METRES[unit] ?? 1)));
  return {
    ...facts,
    area_sqm: Math.round(size),
    pricePerAcre: priceFor('ACRE'),
    pricePerDecimal: priceFor('DECIMAL'),
  };
}

/** A listing as buyers see it, in lists and on its page. */
export function listingView(listing: AssetListing) {
  const { id, vertical, kind, state, title, description, askingPrice, currency, negotiable, town, district } = listing;
  // Only these three are read from the seller, so their id and name do not reach buyers through
  // this view.
  const { channel, relationship, sellerType } = listing.seller;
  return {
    listingId: id,
    vertical,
    kind,
    state,
    title,
    description,
    askingPrice,
    currency,
    negotiable,
    town,
    district,
    media: listing.media.map(({ storage_key, slot, caption }) => ({ url: storage_key, slot, caption })),
    seller: { channel, relationship, sellerType, isOwnerDeclared: relationship === 'OWNER' },
    sponsored: listing.sponsored,
    ...(listing.sponsored && {
      ad_campaign_id: `campaign-${id}`,
      ad_placement_code: 'ASSET_SEARCH',
      ad_subject_type: 'ASSET_LISTING',
    }),
    ...(vertical === 'MOTORS'
      ? { vehicle: vehicleFacts(listing.facts) }
      : { property: propertyFacts(listing.facts, askingPrice) }),
  };
}

const SAFETY = {
  MOTORS: 'See the vehicle and its logbook before you pay, and pay only through Marevo.',
  PROPERTY: 'Visit the land and have its title searched before you pay, and pay only through Marevo.',
};

/** All that a listing's page tells this customer. */
export function listingPage(world: World, customerId: string, listing: AssetListing) {
  return {
    listing: listingView(listing),
    trust: listing.checks,
    inspections: listing.inspections,
    saved: savedThingsOf(world, customerId).assets.has(listing.id),
    stale: listing.stale,
    safety: SAFETY[listing.vertical],
  };
}
