/*
 * Checks the books of a month for orders whose invoice, goods, payments and refunds disagree, and
 * adds up their money. `matchOf` judges one order by its bill and issues, and `totalsOf` counts
 * those that need a check. Amounts stay numbers until `money` writes them at the end.
 */
import { type OrderBooks, orderBooksIn } from '../../records/orderBooks';
import type { World } from '../../server/World';
import { money } from '../wholesale/offers';

/**
 * Uganda is three hours ahead of UTC, so its new month begins while UTC is still in the old one.
 */
const UGANDA_SECONDS = 3 * 3600;

export const monthNow = (world: World): string => world.timeIn(UGANDA_SECONDS).slice(0, 7);

export const booksOf = (world: World, businessId: string, month: string): OrderBooks[] =>
  orderBooksIn(world).filter((books) => books.businessId === businessId && books.month === month);

const sumOf = <Row>(rows: Row[], amount: (row: Row) => number): number =>
  rows.reduce((sum, row) => sum + amount(row), 0);

/**
 * Uses the billed quantities: 10 pieces at 5000 with a tax of 9000 make 59000. Without an invoice
 * the result is null, not zero.
 */
export const billOf = ({ invoice, lines }: OrderBooks): number | null =>
  invoice && sumOf(lines, ({ billed, price }) => billed * price) + invoice.tax;

/** Where the records of an order do not agree. */
function issuesOf(books: OrderBooks): string[] {
  const { lines, paid, returned, creditNotes } = books;
  const bill = billOf(books);
  // Without a bill the payment has nothing to be compared with, so the other checks are skipped.
  if (bill === null) return ['MISSING_INVOICE'];
  const credit = sumOf(creditNotes, ({ amount }) => amount);
  const issues: [string, boolean][] = [
    ['BILL_DIFFERS', lines.some(({ ordered, billed }) => ordered !== billed)],
    ['GOODS_NOT_FULLY_ACCEPTED', lines.some(({ ordered, accepted }) => accepted < ordered)],
    ['GOODS_PROBLEMS', lines.some(({ problems }) => problems > 0)],
    ['PAYMENT_NOT_EQUAL_TO_BILL', paid !== bill],
    ['REFUND_NOT_SETTLED', returned < credit],
  ];
  return issues.filter(([, isOne]) => isOne).map(([issue]) => issue);
}

export function matchOf(books: OrderBooks) {
  const issues = issuesOf(books);
  // An unpaid order is never counted as needing a check, though its issues are still returned.
  const status = books.paid === 0 ? 'NOT_APPLICABLE' : issues.length > 0 ? 'NEEDS_CHECK' : 'MATCHED';
  return { status, issues };
}

/** The money of some orders, by the name that each has for this. */
export function moneyBy(orders: OrderBooks[], name: 'supplier' | 'department' | 'project') {
  return [...new Set(orders.map((order) => order[name]))].map((label) => {
    const own = orders.filter((order) => order[name] === label);
    return {
      label,
      paid: money(sumOf(own, ({ paid }) => paid)),
      returned: money(sumOf(own, ({ returned }) => returned)),
    };
  });
}

export function totalsOf(orders: OrderBooks[]) {
  const paid = sumOf(orders, (order) => order.paid);
  const returned = sumOf(orders, (order) => order.returned);
  return {
    recordedCollections: money(paid),
    completedPayouts: money(returned),
    net: money(paid - returned),
    needsCheck: orders.filter((order) => matchOf(order).status === 'NEEDS_CHECK').length,
  };
}
