import { factNumber } from '../facts/motorFact';
import type { SellerListingStage } from './motorStages';
import { PROPERTY_LOCATION } from './propertyFields';
import { PROPERTY_KINDS } from './propertyKinds';

const STAGES: readonly SellerListingStage[] = ['PHOTOS', 'DETAILS', 'LOCATION', 'PRICE', 'DOCUMENTS', 'REVIEW'];

/** "REVIEW" is followed by "STATUS". */
export function propertyNextStage(stage: SellerListingStage): SellerListingStage {
  const place = STAGES.indexOf(stage);
  return (place >= 0 && STAGES[place + 1]) || 'STATUS';
}

/** Whether a stage holds answers that have to be saved before leaving it. */
export const propertyEditStage = (stage: SellerListingStage): boolean =>
  stage === 'DETAILS' || stage === 'LOCATION' || stage === 'PRICE';

interface UnfinishedProperty {
  hasPhoto: boolean;
  /** What the server still needs. */
  missing: readonly string[];
  price: unknown;
}

/** Where somebody goes on with an unfinished property. */
export function propertyResumeStage({ hasPhoto, missing, price }: UnfinishedProperty): SellerListingStage {
  const isPlace = (field: string) => PROPERTY_LOCATION.some((one) => one === field);
  if (!hasPhoto) return 'PHOTOS';
  if (!missing.every(isPlace)) return 'DETAILS';
  if (missing.length > 0) return 'LOCATION';
  return (factNumber(price) ?? 0) > 0 ? 'DOCUMENTS' : 'PRICE';
}

/** "House for sale in Lira" */
export function propertyListingTitle(kind: string, town: string): string {
  const label = PROPERTY_KINDS.find(([one]) => one === kind)?.[1] ?? 'Property';
  return `${label} for sale${town.trim() && ` in ${town.trim()}`}`;
}
