/*
 * Puts the terms of a return into the amounts and texts that the customer reads. Amounts are
 * calculated as numbers and turned into strings only for the answer. The fee comes from the
 * caller, and a fee of zero means that the customer doesn't pay for the way back.
 */
import type { Order } from '../../records/order';
import { isCollectedAtShop } from '../shopping/isCollectedAtShop';
import { refundNote } from '../shopping/refundNote';
import { deliveryLeft } from '../shopping/refundOrder';
import { type BoughtItem, paidForPieces } from './boughtItem';

/** What the way back costs, in UGX. */
export const RETURN_FEE = 3_000;

export const packaging = ({ number }: Order) => ({
  instructions: ['Pack it so that nothing breaks on the way.', `Write ${number} on it.`],
  required_components: ['all accessories', 'the receipt'],
});

/** What the way back costs the customer. The shop pays it if it did something wrong. */
export function returnCost(order: Order, fee: number) {
  if (isCollectedAtShop(order)) {
    return { fee: '0', responsibility: 'WAIVED', text: 'You take it back to the shop.', customer_part: '0' };
  }
  // With a fee of 0 the usual 3,000 is still shown as the price of the way back, but the shop
  // bears it and `customer_part` is "0".
  return {
    fee: String(fee || RETURN_FEE),
    responsibility: fee > 0 ? 'CUSTOMER' : 'MERCHANT',
    text: fee > 0 ? 'The fee is taken off your refund.' : 'You pay nothing for the way back.',
    customer_part: String(fee),
  };
}

interface Returned {
  quantity: number;
  fee: number;
  /** What earlier refunds have left of the money for all goods of this shop. */
  left: number;
}

export function refundBreakdown(item: BoughtItem, { quantity, fee, left }: Returned) {
  const paid = paidForPieces(item, quantity);
  // The part of the refund that the remaining money can't cover. With 20,000 paid, a fee of 3,000
  // and 12,000 left, it is 5,000, and the estimate below comes to 12,000. With 50,000 left it is
  // 0, and the estimate is 17,000.
  const before = Math.max(0, paid - fee - left);
  const delivery = String(deliveryLeft(item.order));
  // Delivery is listed but adds nothing to the refund. The tax is already inside the price and is
  // not deducted: of 11,800 paid, 11,800 * 18 / 118 = 1,800 is tax.
  return {
    components: [
      { component: 'ITEM', label: 'Item', original: String(paid), refund: String(paid), treatment: 'REFUNDABLE' },
      { component: 'DELIVERY', label: 'Delivery', original: delivery, refund: '0', treatment: 'NOT_REFUNDABLE' },
    ],
    deductions: [
      ...(fee > 0 ? [{ label: 'Return delivery', amount: String(fee) }] : []),
      ...(before > 0 ? [{ label: 'Refunded before', amount: String(before) }] : []),
    ],
    non_refundable_total: delivery,
    for_information: [{ label: 'Tax in the price', amount: String(Math.round((paid * 18) / 118)) }],
    estimated_refund: String(paid - fee - before),
    note: refundNote(item.order, 'The refund goes to the account that paid.'),
  };
}
