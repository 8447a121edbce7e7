import { stateOf } from '../server/World';
import { newId } from './newId';

export interface StockListItem {
  id: string;
  offerId: string;
  quantity: number;
}

/** Goods that a business means to buy wholesale: its one cart, or a saved list. */
export interface StockList {
  id: string;
  businessId: string;
  name: string;
  isCart: boolean;
  items: StockListItem[];
}

export const stockListsIn = stateOf<StockList[]>(() => []);

export const stockListItem = (offerId: string, quantity: number): StockListItem => ({
  id: newId('item'),
  offerId,
  quantity,
});

export const stockList = (fields: Partial<StockList> = {}): StockList => ({
  id: newId('list'),
  businessId: 'customer',
  name: 'My stock list',
  isCart: false,
  items: [],
  ...fields,
});
