import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';

export interface LandedCostCardProps {
  order: WholesalePurchaseOrder;
}

/** What one item costs the business with delivery, and what it earns. */
export const LandedCostCard = (_: LandedCostCardProps) => null;
