import type { CategoryQuestion, SellingCategories } from '../../records/selling/sellingChoices';
import { partPriceValid, partQuestionsComplete } from './listingAnswers';
import type { PersonalListingStep } from './listingSteps';
import type { ListingValues } from './listingValues';

interface Facts {
  values: ListingValues;
  /** Uploaded and unsaved. */
  photoCount: number;
  /** None before they are there. */
  choices?: SellingCategories;
  isCategoryValid: boolean;
  /** Of exactly this category; none while they are read. */
  questions?: readonly CategoryQuestion[];
}

const isBetween = (text: string, least: number, most: number) => {
  const { length } = text.trim();
  return length >= least && length <= most;
};

/** Which steps are complete. The last one is when all are. */
export function completeSteps({
  values,
  photoCount,
  choices,
  isCategoryValid,
  questions,
}: Facts): Record<PersonalListingStep, boolean> {
  const { photo_min: least, photo_max: most, conditions } = choices ?? {};
  const PHOTOS = typeof least === 'number' && photoCount >= least && photoCount <= (most ?? 0);
  const PART = isBetween(values.title, 3, 120) && isCategoryValid && questions !== undefined;
  const CONDITION =
    PART &&
    isBetween(values.description, 10, 4000) &&
    conditions?.includes(values.condition) === true &&
    partQuestionsComplete(questions, values.facts);
  const PRICE = partPriceValid(values.price);
  return { PHOTOS, PART, CONDITION, PRICE, PICKUP: PHOTOS && CONDITION && PRICE && values.stationId !== '' };
}

/** What a step of a spare part still needs. */
export const STEP_HINTS: Record<PersonalListingStep, string> = {
  PHOTOS: 'Add the required photos first.',
  PART: 'Choose the part type and its name.',
  CONDITION: 'Choose the condition and answer any required questions.',
  PRICE: 'Enter a price in whole shillings.',
  PICKUP: 'Choose your pickup point and check your details.',
};
