/*
 * Adds up the money of several orders, giving null instead of a partial sum. `total` adds each
 * kind of amount, and amounts after refunds go through `sumProceeds` a second time.
 */
import { hundredths, textOfHundredths } from '@marevo/ui/hundredths';
import type { MoneyString } from '../../records/MoneyString';
import type { SellerMoney } from '../../records/SellerMoney';

type MaybeMoney = SellerMoney | null | undefined;

/** What several orders are worth together; null if the amount of one is missing or unusable. */
export function sumProceeds(orders: readonly MaybeMoney[]): SellerMoney | null {
  const known = orders.filter((order) => !!order);
  // An empty list also gives null, not zero.
  if (known.length === 0 || known.length < orders.length) return null;
  const order_value = total(known.map((order) => order.order_value));
  const commission = total(known.map((order) => order.commission));
  const you_receive = total(known.map((order) => order.you_receive));
  if (order_value === null || commission === null || you_receive === null) return null;
  const sum: SellerMoney = {
    order_value,
    commission,
    you_receive,
    basis: known.every(({ basis }) => basis === 'LOCKED') ? 'LOCKED' : 'ESTIMATED',
  };
  if (known.every(({ after_refunds }) => after_refunds === undefined)) return sum;
  // An order without refunds counts as it is.
  const adjusted = known.map((order) => (order.after_refunds === undefined ? order : order.after_refunds));
  // Orders of 100 and 50, the second cut to 20 by a refund, give 150 here and 120 after refunds.
  // One null adjustment makes only the adjusted sum null.
  return { ...sum, after_refunds: sumProceeds(adjusted) };
}

function total(amounts: readonly MoneyString[]): MoneyString | null {
  // Takes "12", "12.5" and "12.50"; a sign or a comma makes the whole total null.
  if (!amounts.every((amount) => /^\d+(\.\d{1,2})?$/.test(amount))) return null;
  const cents = amounts.reduce((sum, amount) => sum + hundredths(amount), 0);
  if (!Number.isSafeInteger(cents)) return null;
  return textOfHundredths(cents);
}
