/*
 * Turns a habit's label, value and evidence into sentences for the customer. The label picks the
 * sentence; value and evidence fill in details when they are usable, and otherwise a vaguer
 * wording takes their place. An unknown label still gets a general sentence.
 */
import { countOf } from '@marevo/ui';
import { textOf } from '../../records/assistant/blockFields';
import type { MemoryItem } from '../../records/assistant/memory';

type Evidence = Record<string, unknown> | null | undefined;

/** The product that a noticed habit is about; empty for a habit about no product. */
export function productOf({ label, value }: Pick<MemoryItem, 'label' | 'value'>): string {
  const isAboutProduct = label === 'PREFERRED_PRODUCT' || label === 'TYPICAL_QUANTITY';
  // A quantity habit packs product and amount together: 'sugar:3' gives 'sugar', and a plain
  // 'sugar' stays as it is.
  return isAboutProduct ? (textOf(value).split(':', 1)[0] ?? '') : '';
}

/** What the assistant noticed. */
export function inferredLabelText(kind: string, value: unknown, productName = 'this product'): string {
  const text = textOf(value);
  switch (kind) {
    case 'PREFERRED_PRODUCT':
      return `You often buy ${productName}`;
    case 'PREFERRED_MERCHANT':
      return 'You have a merchant you usually order from';
    case 'TYPICAL_QUANTITY':
      // Takes the part after the colon, so 'sugar:3' gives '3'; without a colon there is none.
      return `You usually buy ${text.split(':')[1] ?? 'the same amount'} of ${productName}`;
    case 'FULFILLMENT_HABIT':
      // Anything but exactly 'PICKUP' reads as delivery, an empty value too.
      return text === 'PICKUP' ? 'You usually pick up' : 'You usually get delivery';
    default:
      return 'Something I noticed';
  }
}

/** Why the assistant believes so. */
export function inferredEvidenceText(kind: string, evidence: Evidence): string {
  // 0 counts as unknown.
  const count = (field: string) => (typeof evidence?.[field] === 'number' && evidence[field]) || undefined;
  const days = count('window_days');
  // Starts with a space so that it can be appended directly, and is empty when the number of days
  // is unknown.
  const lately = days ? ` in the last ${countOf(days, 'day')}` : '';
  switch (kind) {
    case 'PREFERRED_PRODUCT': {
      const orders = count('bought_in_orders');
      return orders ? `Bought ${countOf(orders, 'time')}${lately}` : 'Bought several times';
    }
    case 'PREFERRED_MERCHANT': {
      const orders = count('completed_orders');
      if (!orders) return 'Several completed orders with this merchant';
      return `${countOf(orders, 'completed order')} with this merchant${lately}`;
    }
    case 'TYPICAL_QUANTITY':
      return `Same quantity in ${count('same_quantity_in_orders') ?? 'several'} orders`;
    case 'FULFILLMENT_HABIT': {
      // Both numbers are needed: 4 and 5 give '4 of your last 5 orders', 4 alone gives the general
      // wording.
      const [times, last] = [count('count'), count('of_last')];
      return times && last ? `${times} of your last ${last} orders` : 'Most of your recent orders';
    }
    default:
      return 'Noticed from your orders';
  }
}
