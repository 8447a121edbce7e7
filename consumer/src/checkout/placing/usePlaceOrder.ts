import type { OrderProgress } from '../model/checkoutFacts';
import { blockerLine } from '../model/readiness';
import type { Checkout } from '../useCheckout';

const NOTHING_SENT: OrderProgress = {
  isRunning: false,
  isVaultRead: true,
  foodOutcomeOpen: false,
  reviewOutcomeOpen: false,
};

export interface PlaceOrder {
  progress: OrderProgress;
  /** What is missing for the order. */
  blocker?: string;
  /** Sends the order. Absent as long as it can't go out. */
  place?: () => void;
}

/** The order itself: whether it can go out, and what became of it. */
export function usePlaceOrder(checkout: Checkout): PlaceOrder {
  return { progress: NOTHING_SENT, blocker: blockerLine(checkout, NOTHING_SENT) };
}
