import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import type { BuyerTracking } from './buyerTracking';

export interface BuyerTrackingCardProps {
  order: WholesalePurchaseOrder;
  tracking: BuyerTracking;
  /** When the order was last read; 0 for never. */
  checkedAt: number;
  isFresh: boolean;
  onCheck: () => void;
}

/** Where a sent order stands, in five steps. */
export const BuyerTrackingCard = (_: BuyerTrackingCardProps) => null;
