import type { WholesalePurchaseOrder } from '../records/PurchaseOrder';

export interface PoProblemsCardProps {
  order: WholesalePurchaseOrder;
  disabled: boolean;
  /** Opens the goods check of the same screen. */
  onReceive?: () => void;
}

/** Reports a problem with a paid order, and shows those reported. */
export const PoProblemsCard = (_: PoProblemsCardProps) => null;
