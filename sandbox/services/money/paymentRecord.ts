import type { PaymentAttempt } from '../../records/orderPayment';
import { ugx } from './ugx';

/** The day in Uganda, as in "2 Jan 2027". */
export const dayOf = (instant: string): string =>
  new Date(instant).toLocaleDateString('en-GB', { timeZone: 'Africa/Kampala', dateStyle: 'medium' });

export const goodsLine = ({ name, quantity, price }: { name: string; quantity: number; price: number }): string =>
  `${quantity} x ${name}: ${ugx(quantity * price)}`;

interface Purchase {
  number: string;
  buyer: string;
  /** What was bought from whom, and what it cost. */
  lines: string[];
}

/** What proves a payment to people who have never seen the order, such as the bookkeeper of a school. */
export const paymentRecord = (
  { number, buyer, lines }: Purchase,
  { id, amount, provider, decidedAt }: PaymentAttempt,
): string =>
  [
    'Marevo payment record',
    `Order ${number}`,
    `Buyer: ${buyer}`,
    ...lines,
    `Paid on ${dayOf(decidedAt)}: ${ugx(amount)} by ${provider}`,
    `Reference ${id}`,
  ].join('\n');
