import { stateOf } from '../server/World';
import { newId } from './newId';

/** Something that a customer pays for bit by bit. */
export interface InstalmentPurchase {
  id: string;
  customerId: string;
  status: string;
  /** Money as decimal text. */
  total: string;
  paid: string;
  remaining: string;
  deadline?: string;
  items: { quantity: number; name: string }[];
  /** Received payments, newest first. */
  payments: { id: string; amount: string; date: string }[];
  /** "SENDING" until the customer has the payment checked. */
  pendingPayment?: { amount: string; state: string; canContinueCard: boolean };
}

export const instalmentPurchasesIn = stateOf<InstalmentPurchase[]>(() => []);

/** Whether customers see what paying bit by bit would cost. */
export const previewsIn = stateOf(() => ({ areShown: true }));

export function instalmentPurchase(fields: Partial<InstalmentPurchase> = {}): InstalmentPurchase {
  return {
    id: newId('purchase'),
    customerId: 'customer',
    status: 'ACTIVE',
    total: '480000.00',
    paid: '180000.00',
    remaining: '300000.00',
    items: [{ quantity: 1, name: 'Android phone, 128 GB' }],
    payments: [],
    ...fields,
  };
}
