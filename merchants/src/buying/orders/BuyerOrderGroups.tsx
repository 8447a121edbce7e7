import type { BuyerPurchaseOrderRow } from '../../records/BuyerOrders';

export interface BuyerOrderGroupsProps {
  rows: BuyerPurchaseOrderRow[];
  search: string;
  showPast: boolean;
  togglePast: () => void;
}

/** The purchase orders by what the buyer has to do. */
export const BuyerOrderGroups = (_: BuyerOrderGroupsProps) => null;
