import { stateOf } from '../server/World';
import { newId } from './newId';

/** What a business has recorded of one order: ordered, billed, received and paid. */
export interface OrderBooks {
  id: string;
  businessId: string;
  /** In which it was paid, such as "2026-12". */
  month: string;
  number: string;
  supplier: string;
  department: string;
  project: string;
  lines: OrderBooksLine[];
  invoice: { number: string; tax: number } | null;
  paid: number;
  returned: number;
  goodsReceipts: string[];
  creditNotes: { number: string; amount: number }[];
}

interface OrderBooksLine {
  id: string;
  name: string;
  unit: string;
  price: number;
  ordered: number;
  billed: number;
  accepted: number;
  problems: number;
}

export const orderBooksIn = stateOf<OrderBooks[]>(() => []);

/** All of what was ordered has been billed, and has arrived. */
export function orderBooksLine({ ordered = 10, ...fields }: Partial<OrderBooksLine> = {}): OrderBooksLine {
  return {
    id: newId('line'),
    name: 'Super rice 25 kg',
    unit: 'sacks',
    price: 105_000,
    ordered,
    billed: ordered,
    accepted: ordered,
    problems: 0,
    ...fields,
  };
}

export const orderBooks = (fields: Partial<OrderBooks> = {}): OrderBooks => ({
  id: newId('order-books'),
  businessId: 'nansubuga-catering',
  month: '2026-12',
  number: 'WPO-2038',
  supplier: 'Owino Traders',
  department: 'Kitchen',
  project: 'No project',
  lines: [orderBooksLine()],
  invoice: { number: 'INV-77', tax: 0 },
  paid: 0,
  returned: 0,
  goodsReceipts: [],
  creditNotes: [],
  ...fields,
});
