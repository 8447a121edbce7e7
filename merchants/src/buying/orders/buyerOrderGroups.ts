import { buyerOrderPriority, buyerTrackingGroup } from '../../purchaseOrder/tracking/buyerOrderStates';
import type { BuyerPurchaseOrderRow } from '../../records/BuyerOrders';

/** The orders that hold the words, by what the buyer has to do; the most urgent ones first. */
export function buyerOrderGroups(rows: readonly BuyerPurchaseOrderRow[], words: string) {
  const found = rows
    .filter(({ wholesaler, po_number, item_names }) =>
      [wholesaler, po_number, ...item_names].some((text) => text.toLowerCase().includes(words)),
    )
    .sort((one, other) => buyerOrderPriority(one.lifecycle) - buyerOrderPriority(other.lifecycle));
  const inGroup = (group: string) => found.filter((row) => buyerTrackingGroup(row) === group);
  return { action: inGroup('action'), ongoing: inGroup('ongoing'), past: inGroup('past') };
}
