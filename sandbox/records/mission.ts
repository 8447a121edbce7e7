import { stateOf } from '../server/World';
import { newId } from './newId';

/** What a customer wants to have done, such as a birthday. */
export interface Mission {
  id: string;
  customerId: string;
  title: string;
  status: 'ACTIVE' | 'PAUSED' | 'DONE' | 'ARCHIVED';
  notes: string | null;
  brief: { intent_text: string; budget_max?: number; fulfillment?: string; constraints: string[] };
  candidates: { merchant_product_id: string; state: 'SAVED' | 'HIDDEN' }[];
  /** Its list was checked, and options were looked for. */
  isConfirmed: boolean;
  needs: Need[];
}

/** A thing of its list. Without an offer, its kind must be chosen first. */
export interface Need {
  id: string;
  label: string;
  quantity: number;
  unit: string;
  offerId?: string;
  /** Finds it in the shops. */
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
