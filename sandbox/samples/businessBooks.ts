/*
 * Adds three supplier orders to a business's books for the current month, each showing a different
 * match between goods, bill and payment. The ids are also used in businessOrders.ts, so keep both
 * in step.
 */
import { orderBooks, orderBooksIn, orderBooksLine } from '../records/orderBooks';
import type { World } from '../server/World';
import { monthNow } from '../services/business/monthOfBooks';

/** This month's spending of a business: one order whose records agree, one with problems, one without a bill. */
export function addBusinessBooks(world: World, businessId: string): void {
  const month = monthNow(world);
  // The charcoal order agrees: 12 × 85,000 + 4 × 22,500 = 1,110,000, the sum paid. Of the 100
  // plates 92 were accepted and 8 had problems; the credit note covers 8 × 3,500 = 28,000, of
  // which 17,500 has come back.
  orderBooksIn(world).push(
    orderBooks({
      id: 'order-charcoal',
      businessId,
      month,
      supplier: 'Kisenyi Charcoal and Firewood Suppliers',
      lines: [
        orderBooksLine({ name: 'Charcoal 50 kg', unit: 'bags', price: 85_000, ordered: 12 }),
        orderBooksLine({ name: 'Briquettes 10 kg', unit: 'bags', price: 22_500, ordered: 4 }),
      ],
      paid: 1_110_000,
    }),
    orderBooks({
      id: 'order-plates',
      businessId,
      month,
      number: 'WPO-2029',
      supplier: 'Kikuubo Kitchenware',
      department: 'Catering for events',
      project: 'Wedding of 2 January',
      lines: [
        orderBooksLine({
          name: 'Dinner plates',
          unit: 'pieces',
          price: 3500,
          ordered: 100,
          accepted: 92,
          problems: 8,
        }),
      ],
      invoice: { number: 'INV-311', tax: 0 },
      paid: 350_000,
      returned: 17_500,
      goodsReceipts: ['GR-311'],
      creditNotes: [{ number: 'CN-12', amount: 28_000 }],
    }),
    orderBooks({ id: 'order-rice', businessId, month, number: 'WPO-2041', invoice: null }),
  );
}
