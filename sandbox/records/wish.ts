import { stateOf } from '../server/World';
import { newId } from './newId';

/** Something of which a customer wants to be told once it is for sale. */
export interface WantedAlert {
  id: string;
  customerId: string;
  query: string;
  channels: string[];
  /** In digits. */
  budget: string | null;
}

export const wantedAlertsIn = stateOf<WantedAlert[]>(() => []);

/** Something that a customer asks the shops to find. */
export interface ProductRequest {
  id: string;
  customerId: string;
  name: string;
  categoryId: string;
  brand: string | null;
  description: string | null;
  quantity: number;
  budget: number | null;
  /** In ms. */
  madeAt: number;
  cancelled: boolean;
  /** The customer's answers, by offer. */
  answers: Map<string, 'ACCEPTED' | 'DECLINED'>;
}

export const productRequestsIn = stateOf<ProductRequest[]>(() => []);

export const productRequest = (
  fields: Pick<ProductRequest, 'customerId' | 'name' | 'categoryId' | 'madeAt'> & Partial<ProductRequest>,
): ProductRequest => ({
  id: newId('request'),
  brand: null,
  description: null,
  quantity: 1,
  budget: null,
  cancelled: false,
  answers: new Map(),
  ...fields,
});
