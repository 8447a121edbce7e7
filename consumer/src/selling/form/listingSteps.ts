export type PersonalListingStep = 'PHOTOS' | 'PART' | 'CONDITION' | 'PRICE' | 'PICKUP';

const PART_STEPS: readonly PersonalListingStep[] = ['PHOTOS', 'PART', 'CONDITION', 'PRICE', 'PICKUP'];

/** The steps of a spare part. */
export const partsStage = (step: number): PersonalListingStep => PART_STEPS[step - 1] ?? 'PICKUP';

/** A thing that is no part gets its name in the step for its condition. */
const ITEM_STEPS = PART_STEPS.filter((step) => step !== 'PART');

const stepsOf = (isPart: boolean) => (isPart ? PART_STEPS : ITEM_STEPS);

export const stepCount = (isPart: boolean): number => stepsOf(isPart).length;

export const stageOf = (step: number, isPart: boolean): PersonalListingStep =>
  isPart ? partsStage(step) : (ITEM_STEPS[step - 1] ?? 'PICKUP');

/** The first step that lacks something, or the last one. */
export function firstOpenStep(complete: Record<PersonalListingStep, boolean>, isPart: boolean): number {
  const place = stepsOf(isPart).findIndex((step) => !complete[step]);
  return place < 0 ? stepCount(isPart) : place + 1;
}
