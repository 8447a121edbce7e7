/** A parcel of an order at a pickup point. */
export interface OrderPickup {
  stationId: string;
  /** "COLLECTED" once the customer has it. Any other value means not yet. */
  state: string;
  /** Until when it can be collected without a fee. Missing until the parcel has arrived. */
  deadline?: string | null;
  daysRemaining?: number | null;
  /** For how many days it can be collected without a fee. */
  freeDays?: number | null;
}

export type PickupStage = 'collected' | 'goingBack' | 'waiting' | 'onTheWay';

/**
 * What stage a parcel has reached at the time `now`. It goes back only once both the server's count of days and the
 * deadline are over.
 */
export function pickupStage({ state, deadline, daysRemaining }: OrderPickup, now: number): PickupStage {
  if (state === 'COLLECTED') return 'collected';
  if (!deadline) return 'onTheWay';
  return daysRemaining === 0 && Date.parse(deadline) <= now ? 'goingBack' : 'waiting';
}

/** How many days a parcel waits if the server names none. */
export const USUAL_FREE_DAYS = 7;
