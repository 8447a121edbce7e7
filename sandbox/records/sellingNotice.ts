import { stateOf, type World } from '../server/World';
import { newId } from './newId';

/** News for a person who sells own things. */
export interface SellingNotice {
  id: string;
  sellerId: string;
  kind: string;
  title: string;
  body: string;
  createdAt: string;
  isRead: boolean;
  /** What it is about: "C2C_LISTING", "C2C_SALE", "C2C_RETURN", "C2C_UNCOLLECTED" or "ORDER". */
  target?: { type: string; id: string };
}

/** Newest first. */
export const sellingNoticesIn = stateOf<SellingNotice[]>(() => []);

type News = Pick<SellingNotice, 'kind' | 'title' | 'body' | 'target'> & Partial<SellingNotice>;

export function tellSeller(world: World, sellerId: string, news: News): void {
  sellingNoticesIn(world).unshift({
    id: newId('notice'),
    sellerId,
    createdAt: world.timeIn(0),
    isRead: false,
    ...news,
  });
}
