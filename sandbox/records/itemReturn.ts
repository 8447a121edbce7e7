import { stateOf } from '../server/World';
import { newId } from './newId';

/** One return of an item of an order. */
export interface ItemReturn {
  id: string;
  orderId: string;
  itemId: string;
  state: string;
  quantity: number;
  condition?: string;
  /** Why it goes back, in the customer's words. */
  reason?: string;
  /** Where the customer takes it. */
  pointId: string;
  requestedAt: string;
  /** What was sent of it: "PHOTO" or "VIDEO". */
  evidence: string[];
  refund: number;
  /** What the customer pays of the way back. */
  fee: number;
  /** The customer has asked for the money. */
  isPayoutChosen: boolean;
  /** The money for a thing of a person has arrived. */
  isPaid?: boolean;
  /** For the staff who give an item back that was not taken. */
  collectionPin?: string;
}

/** The newest first. */
export const itemReturnsIn = stateOf<ItemReturn[]>(() => []);

/** The items of equipment that their customers have accepted. */
export const acceptedEquipmentIn = stateOf(() => new Set<string>());

export const itemReturn = (fields: Partial<ItemReturn> = {}): ItemReturn => ({
  id: newId('return'),
  orderId: 'order',
  itemId: 'item',
  state: 'RETURN_REQUESTED',
  quantity: 1,
  pointId: 'pudo-wandegeya',
  requestedAt: new Date().toISOString(),
  evidence: [],
  refund: 10_000,
  fee: 0,
  isPayoutChosen: false,
  ...fields,
});
