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
}

export const instalmentPurchasesIn = stateOf<InstalmentPurchase[]>(() => []);

export function instalmentPurchase(fields: Partial<InstalmentPurchase> = {}): InstalmentPurchase {
  return {
    id: newId('purchase'),
    customerId: 'customer',
    status: 'ACTIVE',
    total: '480000.00',
    paid: '180000.00',
    remaining: '300000.00',
    ...fields,
  };
}
