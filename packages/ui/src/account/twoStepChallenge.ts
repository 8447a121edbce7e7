/** A sign-in that asks for a second step before there is a session. */
export interface TwoStepChallenge {
  twoStepRequired: true;
  challengeToken: string;
  channel: string;
  /** Where the code went, as the server writes it. */
  destination: string;
  resendAfterSeconds: number;
}

export const isTwoStepChallenge = (answer: unknown): answer is TwoStepChallenge =>
  (answer as TwoStepChallenge | null)?.twoStepRequired === true;
