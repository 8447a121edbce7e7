import { stateOf } from '../server/World';
import { newId } from './newId';

/** Another shop's offer for a part of an order that its own shop can't supply. */
export interface AlternativeOffer {
  id: string;
  orderId: string;
  /** The part of the order that it would replace. */
  lineId: string;
  customerId: string;
  /** What the other shop would sell. */
  offerId: string;
  quantity: number;
  decision?: 'ACCEPT' | 'DECLINE';
}

export const alternativeOffersIn = stateOf<AlternativeOffer[]>(() => []);

export const alternativeOffer = (fields: Omit<AlternativeOffer, 'id'>): AlternativeOffer => ({
  id: newId('alternative'),
  ...fields,
});
