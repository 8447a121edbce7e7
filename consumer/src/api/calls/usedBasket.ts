import { path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { PartCompatibility } from '../../records/goods/partCompatibility';
import { getLive, post, remove } from '../call';

/** The second-hand things that the customer wants to buy. */
export interface UsedBasket {
  items?: UsedBasketLine[];
}

export interface UsedBasketLine {
  listing_id: string;
  title?: string;
  price?: number | null;
  photo?: string | null;
  /** Nobody else has bought it meanwhile. */
  available?: boolean;
  price_changed?: boolean;
  condition?: string | null;
  category_id?: string | null;
  quantity?: number;
  /** Of a vehicle part. */
  motors_purchase?: { compatibility?: PartCompatibility | null } | null;
}

export const getUsedBasket = () => getLive<UsedBasket>('/consumer/c2c/basket');

export const addToBasket = (listingId: string) => withRecord(post<UsedBasket>('/consumer/c2c/basket', { listingId }));

export const removeFromBasket = async (listingId: string) =>
  withRecord(remove<UsedBasket>(path`/consumer/c2c/basket/${listingId}`));
