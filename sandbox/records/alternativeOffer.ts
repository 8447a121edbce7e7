import { stateOf } from '../server/World';
import { newId } from './newId';

/** What another shop asks for a part of an order that its own shop can't supply. */
export interface AlternativeOffer {
  id: string;
  orderId: string;
  /** The part of the order. */
  lineId: string;
  customerId: string;
  /** What it sells. */
  offerId: string;
  quantity: number;
  decision?: 'ACCEPT' | 'DECLINE';
}

export const alternativeOffersIn = stateOf<AlternativeOffer[]>(() => []);

export const alternativeOffer = (fields: Omit<AlternativeOffer, 'id'>): AlternativeOffer => ({
  id: newId('alternative'),
  ...fields,
});
