import { newId } from './newId';

/** What a customer says about something that they received. */
export interface Review {
  id: string;
  customerId: string;
  orderLineId: string;
  offerId: string;
  productId: string;
  rating: number;
  text: string | null;
  /** The shop's answer, for everybody. */
  response: string | null;
  reported: boolean;
}

export function review(fields: Partial<Review> = {}): Review {
  return {
    id: newId('review'),
    customerId: 'customer',
    orderLineId: 'order-line',
    offerId: 'sugar-1-kg--kasozi',
    productId: 'sugar-1-kg',
    rating: 4,
    text: null,
    response: null,
    reported: false,
    ...fields,
  };
}
