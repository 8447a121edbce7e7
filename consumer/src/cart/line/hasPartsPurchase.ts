import type { PartPurchase } from './purchasePartRows';

interface Line {
  motors_purchase?: PartPurchase;
}

/** Takes a cart, or the items of an order. */
export const hasPartsPurchase = (bought?: { items?: readonly Line[] | null } | null): boolean =>
  (bought?.items ?? []).some(({ motors_purchase }) => motors_purchase != null);

/** `personal`: the goods were bought from people, not from a shop. */
export function partsPurchaseTitle(lines: readonly Line[], personal = false): string {
  if (lines.length > 0 && lines.every(({ motors_purchase }) => motors_purchase)) return 'Spare parts order';
  return personal ? 'Personal items order' : 'Your order';
}
