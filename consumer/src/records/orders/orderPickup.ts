/** A parcel of an order at a pickup point. */
export interface OrderPickup {
  stationId: string;
  /** "COLLECTED", or anything else before that. */
  state: string;
  /** Until when it can be collected for free; absent until it has arrived. */
  deadline?: string | null;
  daysRemaining?: number | null;
  /** How long it can be collected for free. */
  freeDays?: number | null;
}

export type PickupStage = 'collected' | 'goingBack' | 'waiting' | 'onTheWay';

/** Where a parcel stands at this time. It goes back when both the server's count and the deadline are over. */
export function pickupStage({ state, deadline, daysRemaining }: OrderPickup, now: number): PickupStage {
  if (state === 'COLLECTED') return 'collected';
  if (!deadline) return 'onTheWay';
  return daysRemaining === 0 && Date.parse(deadline) <= now ? 'goingBack' : 'waiting';
}

/** How long a parcel waits where the server names no time. */
export const USUAL_FREE_DAYS = 7;
