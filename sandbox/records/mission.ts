import { stateOf } from '../server/World';
import { newId } from './newId';

/** Something for which a customer plans and shops, such as a birthday. */
export interface Mission {
  id: string;
  customerId: string;
  title: string;
  status: 'ACTIVE' | 'PAUSED' | 'DONE' | 'ARCHIVED';
  notes: string | null;
  brief: { intent_text: string; budget_max?: number; fulfillment?: string; constraints: string[] };
  candidates: { merchant_product_id: string; state: 'SAVED' | 'HIDDEN' }[];
  /** The customer has confirmed its list, and has seen options for it. */
  isConfirmed: boolean;
  needs: Need[];
}

/** Something on the list of a mission. Without an offer, the customer must choose its kind first. */
export interface Need {
  id: string;
  label: string;
  quantity: number;
  unit: string;
  offerId?: string;
  /** The words with which the shops are searched for it. */
  words?: string;
  kinds?: { category_id: string; label: string }[];
}

export const missionsIn = stateOf<Mission[]>(() => []);

export const mission = (fields: Partial<Mission> = {}): Mission => ({
  id: newId('mission'),
  customerId: 'customer',
  title: 'A birthday',
  status: 'ACTIVE',
  notes: null,
  brief: { intent_text: 'A birthday', constraints: [] },
  candidates: [],
  isConfirmed: false,
  needs: [],
  ...fields,
});
