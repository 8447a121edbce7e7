export type PersonalListingStep = 'PHOTOS' | 'PART' | 'CONDITION' | 'PRICE' | 'PICKUP';

const PART_STEPS: readonly PersonalListingStep[] = ['PHOTOS', 'PART', 'CONDITION', 'PRICE', 'PICKUP'];

/** The steps of a spare part. */
export const partsStage = (step: number): PersonalListingStep => PART_STEPS[step - 1] ?? 'PICKUP';

/** A thing that is no part gets its name in the step for its condition. */
const ITEM_STEPS = PART_STEPS.filter((step) => step !== 'PART');

export const stepCount = (isPart: boolean): number => (isPart ? PART_STEPS : ITEM_STEPS).length;

export const stageOf = (step: number, isPart: boolean): PersonalListingStep =>
  isPart ? partsStage(step) : (ITEM_STEPS[step - 1] ?? 'PICKUP');
