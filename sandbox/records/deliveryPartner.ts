import { stateOf } from '../server/World';
import { newId } from './newId';

/** Somebody who has brought a customer something. */
export interface DeliveryPartner {
  id: string;
  name: string;
  /** What the customer thinks of them. */
  preference: 'FAVORITE' | 'BLOCKED' | null;
}

/** By customer. */
export const deliveryPartnersIn = stateOf(() => new Map<string, DeliveryPartner[]>());

export const deliveryPartner = (fields: Partial<DeliveryPartner> = {}): DeliveryPartner => ({
  id: newId('rider'),
  name: 'Musa Lubega',
  preference: null,
  ...fields,
});
