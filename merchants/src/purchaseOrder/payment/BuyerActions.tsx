import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';

export interface BuyerActionsProps {
  order: WholesalePurchaseOrder;
  /** Reads the order and the lists of orders again. */
  onRefresh: () => void;
  disabled: boolean;
  /** Also offers what is rarely needed, such as buying the goods again. */
  showSecondary: boolean;
}

/** Paying, cancelling, refunds, and buying the same goods again. */
export const BuyerActions = (_: BuyerActionsProps) => null;
