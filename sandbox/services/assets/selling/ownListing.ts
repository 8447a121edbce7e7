/*
 * Gives sellers access to their own listings and works out what still stands in the way of a sale.
 * Missing facts, contradictions and missing papers are computed from the listing on each call and
 * never stored, so they follow every edit. The editing view reports them, and the submission
 * checks refuse a listing on the same functions, so a change here affects both.
 */
import type { AssetListing } from '../../../records/assetListing';
import { photoGuide, requiredFacts } from '../../../samples/assetQuestions';
import { Refusal } from '../../../server/Refusal';
import type { World } from '../../../server/World';
import { assetListingsIn } from '../listings';

/** A listing that only its seller reads and changes. */
export function ownListing(world: World, sellerId: string, id: unknown): AssetListing {
  // The seller is part of the lookup, so another person's listing gets the same 404 as an unknown
  // id.
  const listing = assetListingsIn(world).find((one) => one.id === id && one.seller.id === sellerId);
  if (!listing) throw new Refusal(404, 'This listing does not exist.');
  return listing;
}

/**
 * Zero and false count as answers, so a mileage of 0 is not missing.
 */
export const missingFacts = (listing: AssetListing): string[] =>
  requiredFacts(listing).filter((name) => {
    const value = listing.facts[name];
    return value === undefined || value === null || value === '';
  });

/** The facts of a listing that contradict each other, in words. */
export function contradictions({ facts }: AssetListing): string[] {
  const { model_year, registration_year, condition, mileage, tenure, title_available } = facts;
  // Facts that are not given raise no contradiction: a missing mileage becomes NaN, which is not
  // above 1000. Registration in 2015 of a 2018 model is reported, the same year is not. Checks
  // that pass leave empty strings, which the filter removes.
  return [
    registration_year && model_year && Number(registration_year) < Number(model_year)
      ? 'The vehicle was registered before it was made.'
      : '',
    condition === 'NEW' && Number(mileage) > 1000 ? 'The vehicle is new, but it has been used.' : '',
    tenure === 'FREEHOLD' && title_available === 'NO' ? 'The land is freehold, but it has no title.' : '',
  ].filter(Boolean);
}

/** The papers without which a listing does not go on sale. */
export function requiredPapers({ vertical, facts, seller }: AssetListing): string[] {
  // The proof is asked for only when the seller said YES to having it. A vehicle with a logbook,
  // sold by someone other than its owner, needs LOGBOOK and AUTHORITY_LETTER.
  const proof = vertical === 'MOTORS' ? ['LOGBOOK', facts.logbook_available] : ['TITLE', facts.title_available];
  return [
    ...(proof[1] === 'YES' ? [String(proof[0])] : []),
    ...(seller.relationship === 'OWNER' ? [] : ['AUTHORITY_LETTER']),
  ];
}

/**
 * A paper still under review is enough here. Once it is revoked or rejected, its category is
 * missing again.
 */
export const missingPapers = (listing: AssetListing): string[] =>
  requiredPapers(listing).filter(
    (category) =>
      !listing.papers.some((one) => one.category === category && !one.revoked && one.reviewState !== 'REJECTED'),
  );

/** A listing as its seller edits it. */
export function ownListingView(listing: AssetListing) {
  const { id, vertical, kind, facts, media } = listing;
  // Only property has a photo guide, so missingPhotos is empty for vehicles.
  const guide = vertical === 'PROPERTY' ? photoGuide(listing) : undefined;
  const papers = { requiredDocuments: requiredPapers(listing) };
  return {
    listing: {
      listing_id: id,
      vertical,
      state: listing.state,
      version: listing.version,
      title: listing.title,
      description: listing.description,
      asking_price: listing.askingPrice,
      currency: listing.currency,
      negotiable: listing.negotiable,
      town: listing.town,
      district: listing.district,
      relationship_to_owner: listing.seller.relationship,
      media: media.map(({ caption: _shown, ...photo }) => photo),
      asset: { asset_kind: kind, ...(vertical === 'MOTORS' ? { vehicle: facts } : { property: facts }) },
    },
    completeness: {
      missingFields: missingFacts(listing),
      missingPhotos: guide?.required.filter((slot) => !media.some((photo) => photo.slot === slot)) ?? [],
    },
    inconsistencies: contradictions(listing),
    ...(guide ? { photoGuide: guide, propertySelling: papers } : { motorSelling: papers }),
  };
}
