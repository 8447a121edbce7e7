import type { CompareChoice } from '../../records/assets/AssetListing';

const MOST_CHOICES = 4;

/** Takes a listing out of a comparison, or adds it if there is room. */
export function toggleMotorSelection(choices: CompareChoice[], choice: CompareChoice): CompareChoice[] {
  const others = choices.filter(({ listingId }) => listingId !== choice.listingId);
  if (others.length < choices.length) return others;
  return choices.length < MOST_CHOICES ? [...choices, choice] : choices;
}
