import { moneyText } from '../../records/moneyText';
import type { PurchaseOrderQuote } from '../../records/OrderQuote';

interface DraftAsSeen {
  isTyping: boolean;
  isChoosingPlace: boolean;
  /** The quote for the order on screen; undefined while it is read. */
  quote?: PurchaseOrderQuote;
}

/** What the buyer still has to do before the order can go to its shop. */
export function missingInDraft({ isTyping, isChoosingPlace, quote }: DraftAsSeen): string | false {
  if (isTyping) return 'Save or cancel the new quantities before you send the order.';
  if (isChoosingPlace) return 'Choose a place or keep the last one before you send the order.';
  if (!quote) return false;
  if (!quote.total) return 'Choose where the goods go, and who delivers.';
  if (quote.approval?.centre_missing) return 'Choose a spending group before you send the order.';
  return !quote.meets_minimum_order_value && `Order for at least ${moneyText(quote.minimum_order_value)}.`;
}
