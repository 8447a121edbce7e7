/*
 * Turns a cart item into the short texts shown under its name, in the order they appear. Parts
 * that don't apply are built as empty texts and dropped at the end, so the list reads top to
 * bottom without branches.
 */
import { formatUgx } from '@marevo/ui';
import type { CartItem } from '../../api/calls/cart';
import { buildContents } from '../../texts/buildContents';
import { choicesLine } from '../line/choicesLine';
import { healthCartFacts } from '../line/healthLines';
import { partCheckNotice } from '../line/partNotices';
import { purchasePartLines } from '../line/purchasePartRows';

export interface LineFact {
  text: string;
  testID?: string;
  /** A text at the end of the same line. */
  beside?: string;
}

/** What a buyer should check on an item, a line each. */
export function storeLineFacts(item: CartItem, cartHasPartsOrBuild: boolean): LineFact[] {
  const { cart_item_id: id, conditionLabel, variantOptions, motors_purchase, build_purchase, quantity } = item;
  // Only "New" is named here, since `StoreLine` shows other conditions as a badge. "New" with
  // options M and Red gives "New · M · Red"; "Used" with the same options gives "M · Red".
  const variant = [...(conditionLabel === 'New' ? ['New'] : []), ...Object.values(variantOptions ?? {})].join(' · ');
  // Without a pack both lines on contents depend on this being empty, so ordinary carts pass
  // `undefined`.
  const pack = cartHasPartsOrBuild ? build_purchase?.pack : undefined;
  const total = buildContents(pack, quantity);
  const facts: LineFact[] = [
    ...healthCartFacts(item).map((text) => ({ text })),
    {
      text: variant,
      testID: `cart-item-facts-${item.merchant_product_id}`,
      beside: `${formatUgx(item.price_at_add)} each`,
    },
    { text: choicesLine(item), testID: `cart-item-choices-${id}` },
    {
      text: motors_purchase ? [...purchasePartLines(motors_purchase), partCheckNotice()].join('\n') : '',
      testID: `parts-cart-facts-${id}`,
    },
    { text: pack ? `Each contains ${buildContents(pack)}` : '' },
    { text: total ? `Total contents: ${total}` : '' },
  ];
  // `beside` saves the price: an item with no variant has an empty text there, yet "each" must
  // still be shown.
  return facts.filter(({ text, beside }) => text !== '' || beside);
}
