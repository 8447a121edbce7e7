import type { TwoStepChallenge } from '../twoStepChallenge';

export const isTwoStepChallenge = (answer: unknown): answer is TwoStepChallenge =>
  (answer as TwoStepChallenge | null)?.twoStepRequired === true;
