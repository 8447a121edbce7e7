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
  /** What the customer sent to show the item: "PHOTO" or "VIDEO". */
  evidence: string[];
  refund: number;
  /** What the customer pays for the way back. */
  fee: number;
  /** The customer has asked for the money. */
  isPayoutChosen: boolean;
  /** The buyer of a used thing has got the money back. */
  isPaid?: boolean;
  /** The customer tells it to the staff, to get back an item that the shop has refused. */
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
