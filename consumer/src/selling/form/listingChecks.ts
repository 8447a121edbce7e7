import type { CategoryQuestion, SellingCategories } from '../../records/selling/sellingChoices';
import { partPriceValid, partQuestionsComplete } from './listingAnswers';
import type { PersonalListingStep } from './listingSteps';
import type { ListingValues } from './listingValues';

interface Facts {
  values: ListingValues;
  /** How many photos the listing has, with those that are not saved yet. */
  photoCount: number;
  /** Left out until they are read. */
  choices?: SellingCategories;
  /** The seller has tapped a category, which may be a group of others. */
  isCategoryBegun: boolean;
  isCategoryValid: boolean;
  /** The questions of exactly this category. Left out until they are read. */
  questions?: readonly CategoryQuestion[];
}

export const MAX_TITLE = 120;
export const MAX_DESCRIPTION = 4000;

const isBetween = (text: string, least: number, most: number) => {
  const { length } = text.trim();
  return length >= least && length <= most;
};

const hasTitle = ({ title }: ListingValues) => isBetween(title, 3, MAX_TITLE);

/** What the seller still has to fill in to name and describe the thing. */
export function missingDetails({ values, choices, isCategoryBegun, isCategoryValid, questions = [] }: Facts): string[] {
  const open = questions.filter((question) => !partQuestionsComplete([question], values.facts));
  return [
    hasTitle(values) ? [] : 'a name of at least 3 letters',
    isCategoryValid ? [] : isCategoryBegun ? 'the exact category' : 'a category',
    choices?.conditions?.includes(values.condition) ? [] : 'the condition',
    isBetween(values.description, 10, MAX_DESCRIPTION) ? [] : 'a description of at least 10 characters',
    open.map(({ label }) => `an answer to “${label}”`),
  ].flat();
}

/** Which steps are complete. The last one is complete only when all are. */
export function completeSteps(facts: Facts): Record<PersonalListingStep, boolean> {
  const { values, photoCount, choices, isCategoryValid, questions } = facts;
  const { photo_min: least, photo_max: most } = choices ?? {};
  const PHOTOS = typeof least === 'number' && photoCount >= least && photoCount <= (most ?? 0);
  const PART = hasTitle(values) && isCategoryValid && questions !== undefined;
  const CONDITION = questions !== undefined && missingDetails(facts).length === 0;
  const PRICE = partPriceValid(values.price);
  return { PHOTOS, PART, CONDITION, PRICE, PICKUP: PHOTOS && CONDITION && PRICE && values.stationId !== '' };
}

/** What a step still needs. */
export const STEP_HINTS: Record<PersonalListingStep, string> = {
  PHOTOS: 'Add the required photos first.',
  PART: 'Choose the part type and its name.',
  CONDITION: 'Choose the condition and answer any required questions.',
  PRICE: 'Enter a price in whole shillings.',
  PICKUP: 'Choose your pickup point and check your details.',
};
