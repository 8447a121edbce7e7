import type { CartItem } from '../../api/calls/cart';
import { type CartKind, isReviewed } from '../../cart/cartKind';
import { choicesLine } from '../../cart/choicesLine';
import { healthCartFacts } from '../../cart/healthLines';
import { purchasePartLines } from '../../cart/purchasePartRows';
import { buildContents } from '../../texts/buildContents';

/** What a buyer should check on an item: the choices for a dish, the seller and the fit of a part, what a pack holds. */
export function lineFacts(item: CartItem, kind: CartKind): string[] {
  const { merchantBusinessName: seller, conditionLabel, motors_purchase, build_purchase } = item;
  const facts: (string | null | undefined)[] = [];
  if (kind === 'food') facts.push(choicesLine(item));
  if (item.health_purchase) facts.push(seller, ...healthCartFacts(item));
  if (motors_purchase) {
    facts.push([seller, conditionLabel].filter(Boolean).join(' · '));
    facts.push(...purchasePartLines(motors_purchase));
  }
  if (isReviewed(kind) && build_purchase?.pack) {
    const contents = buildContents(build_purchase.pack, item.quantity);
    facts.push(contents && `${contents} total contents`);
  }
  return [...new Set(facts.filter((fact): fact is string => Boolean(fact)))];
}
