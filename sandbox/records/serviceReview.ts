import { stateOf } from '../server/World';
import { newId } from './newId';

/** What a customer says about a shop, or about how its part of an order came. */
export interface ServiceReview {
  id: string;
  customerId: string;
  orderLineId: string;
  type: 'MERCHANT' | 'DELIVERY';
  rating: number;
  text: string | null;
  givenAt: string;
  deleted: boolean;
  version: number;
}

export const serviceReviewsIn = stateOf<ServiceReview[]>(() => []);

export const serviceReview = (fields: Partial<ServiceReview> = {}): ServiceReview => ({
  id: newId('service-review'),
  customerId: 'customer',
  orderLineId: 'order-line',
  type: 'MERCHANT',
  rating: 4,
  text: null,
  givenAt: new Date().toISOString(),
  deleted: false,
  version: 1,
  ...fields,
});
