import { typedAmount } from '@marevo/ui';
import { holds } from '@marevo/ui/writes';
import type { saveListingAnswers } from '../../api/calls/assetSelling';
import type { SellerAssetListing } from '../../records/assets/SellerAssetListing';
import type { FieldReader, SellerListingStage } from '../sellingWords/motorStages';
import { motorEditStage, motorListingTitle, motorNextStage, motorResumeStage } from '../sellingWords/motorStages';
import { propertyEditStage, propertyNextStage, propertyResumeStage } from '../sellingWords/propertyStages';

/** For actions that send no answers: the seller has none to check. */
export const LISTING_CHANGED = 'This listing has changed meanwhile. Look at it, then try again.';

/** What a seller answered, by field, as the form shows it. "negotiable" is "YES" or "NO". */
export type ListingAnswers = Record<string, string>;

export const isProperty = ({ listing }: SellerAssetListing): boolean => listing.vertical === 'PROPERTY';

export const photosOf = ({ listing }: SellerAssetListing) =>
  (listing.media ?? []).filter(({ kind }) => listing.vertical === 'PROPERTY' || kind === 'PHOTO');

/**
 * These may be typed with commas and parts: a display shows "45,000", which people copy, and land has parts of an acre.
 */
const MEASURES = ['mileage', 'engine_cc', 'area', 'building_area_sqm'];

/** The answers as they are sent: with the price and measures in digits, or as they were typed if they can't be read. */
export const sentAnswers = (answers: ListingAnswers): ListingAnswers =>
  Object.fromEntries(Object.entries(answers).map(([field, typed]) => [field, inDigits(field, typed) ?? typed]));

function inDigits(field: string, typed: string): string | undefined {
  if (field === 'asking_price') return typedAmount(typed);
  return MEASURES.includes(field) ? typedAmount(typed, { cents: true, currency: '' }) : typed;
}

export function savedAnswers(data: SellerAssetListing): ListingAnswers {
  const { title, description, asking_price, negotiable, town, district, asset } = data.listing;
  const facts = isProperty(data) ? asset?.property : { ...asset?.vehicle, town, district };
  const answers = { ...facts, title, description };
  return sentAnswers({
    ...Object.fromEntries(Object.entries(answers).map(([field, answer]) => [field, String(answer ?? '')])),
    asking_price: String(asking_price ?? ''),
    negotiable: negotiable === false ? 'NO' : 'YES',
  });
}

/** What goes out when a stage is saved. */
type ListingChange = Omit<Parameters<typeof saveListingAnswers>[1], 'expected_version'>;

export function holdsChange({ listing }: SellerAssetListing, change: ListingChange): boolean {
  const { vehicle, property } = listing.asset ?? {};
  const facts = { ...vehicle, ...property };
  return holds(listing, change, {
    title: ({ title }) => title,
    description: ({ description }) => description,
    asking_price: ({ asking_price }) => asking_price,
    negotiable: ({ negotiable }) => negotiable !== false,
    town: ({ town }) => town,
    district: ({ district }) => district,
    spec: () => Object.fromEntries(Object.keys(change.spec ?? {}).map((field) => [field, facts[field]])),
  });
}

interface StageAnswers {
  stage: SellerListingStage;
  read: FieldReader;
  unsaved: ListingAnswers;
}

/** What goes out when a stage of a vehicle is saved. */
export function vehicleChange({ stage, read, unsaved }: StageAnswers) {
  const {
    title: _made,
    description,
    asking_price: _price,
    negotiable: _choice,
    town: _t,
    district: _d,
    ...spec
  } = unsaved;
  return {
    ...(stage === 'DETAILS' && { title: motorListingTitle(read('make'), read('model'), read('model_year')) }),
    ...(description !== undefined && { description }),
    ...(stage === 'PRICE' && { town: read('town'), district: read('district'), ...priceOf(read) }),
    spec,
  };
}

/** What goes out when a stage of a property is saved. Its place is among its facts. */
export function propertyChange({ stage, read, unsaved }: StageAnswers) {
  const { title, description, asking_price: _price, negotiable: _choice, ...spec } = unsaved;
  return {
    ...(title !== undefined && { title }),
    ...(description !== undefined && { description }),
    ...(stage === 'PRICE' && priceOf(read)),
    spec,
  };
}

const priceOf = (read: FieldReader) => ({
  asking_price: read('asking_price'),
  negotiable: read('negotiable') === 'YES',
});

/** Where somebody goes on with an unfinished listing. */
export function resumeStage(data: SellerAssetListing): SellerListingStage {
  const { district, town } = data.listing;
  const { asking_price: price } = savedAnswers(data);
  const unfinished = { hasPhoto: photosOf(data).length > 0, missing: data.completeness?.missingFields ?? [], price };
  return isProperty(data) ? propertyResumeStage(unfinished) : motorResumeStage({ ...unfinished, district, town });
}

/** Whether the seller is led through the listing stage by stage. */
export const isUnfinished = ({ listing: { state } }: SellerAssetListing): boolean =>
  state === 'DRAFT' || state === 'REJECTED';

/** Where a saved stage leads. */
export function stageAfter(data: SellerAssetListing, stage: SellerListingStage): SellerListingStage {
  const isLed = isUnfinished(data);
  if (stage === 'DOCUMENTS' && (isLed || isProperty(data))) return stage;
  if (!isLed) return 'STATUS';
  return isProperty(data) ? propertyNextStage(stage) : motorNextStage(stage);
}

/** Whether a stage holds answers that have to be saved before leaving it. */
export const isEditStage = (data: SellerAssetListing, stage: SellerListingStage): boolean =>
  isProperty(data) ? propertyEditStage(stage) || stage === 'DOCUMENTS' : motorEditStage(stage);
