import { stateOf } from '../server/World';
import { newId } from './newId';

/** Goods that a business waits for until some shop lists them. */
export interface WantedStock {
  id: string;
  businessId: string;
  query: string;
  /** The most that one unit may cost; empty for any price. */
  highestPrice: string;
}

export const wantedStockIn = stateOf<WantedStock[]>(() => []);

export const wantedStock = (fields: Partial<WantedStock> = {}): WantedStock => ({
  id: newId('wanted'),
  businessId: 'customer',
  query: 'Charcoal stove',
  highestPrice: '',
  ...fields,
});
