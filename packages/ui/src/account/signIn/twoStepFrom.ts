import type { TwoStepChallenge } from '../twoStepChallenge';
import { secondsFromNow } from './secondsFromNow';

export interface TwoStepState {
  challengeToken: string;
  channel: string;
  destination: string;
  /** From this time on (ms) a new code may be asked for. */
  resendAt: number;
}

export function twoStepFrom(challenge: TwoStepChallenge): TwoStepState {
  const { challengeToken, channel, destination, resendAfterSeconds } = challenge;
  return { challengeToken, channel, destination, resendAt: secondsFromNow(resendAfterSeconds) };
}
