import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';

export interface DraftEditorProps {
  order: WholesalePurchaseOrder;
  /** Reads the order and the lists of orders again. */
  onRefresh: () => void;
  disabled: boolean;
}

/** Where the buyer checks goods, price and delivery, and sends the order. */
export const DraftEditor = (_: DraftEditorProps) => null;
