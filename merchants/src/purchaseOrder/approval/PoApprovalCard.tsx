import type { MoneyString } from '../../records/MoneyString';
import type { PurchaseOrderApprovalCheck, WholesalePurchaseOrder } from '../../records/PurchaseOrder';

export interface PoApprovalCardProps {
  order: WholesalePurchaseOrder;
  quote: { version: number; total: MoneyString | null; approval: PurchaseOrderApprovalCheck };
  disabled: boolean;
  /** Reads the order and the lists of orders again. */
  onDone: () => void;
  /** It is about the final payment, not about sending the order. */
  payment?: boolean;
}

/** Asks for the approval that the spending rules of the business want, or gives it. */
export const PoApprovalCard = (_: PoApprovalCardProps) => null;
