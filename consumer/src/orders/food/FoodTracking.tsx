import type { OrderRecord } from '../orderRecord';

interface FoodTrackingProps {
  initial: OrderRecord;
  /** Null: not kept on this device. Undefined while it is being read. */
  pin: string | null | undefined;
  onBack: () => void;
}

/** Follows a restaurant order until the food was received. */
export const FoodTracking = (_: FoodTrackingProps) => null;
