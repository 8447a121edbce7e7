/*
 * Reads and changes the customer's list of saved items. Saving takes a product id, but changing
 * and deleting take the id of the saved entry, so the two must not be mixed up.
 */
import { path } from '@marevo/ui/client';
import type { SavedItem } from '../../records/assistant/savedItem';
import { get, getLive, post, put, remove } from '../call';

interface SavedItems {
  saved_items: SavedItem[];
}

export const getSavedItems = () => get<SavedItems>('/consumer/saved-items');

/**
 * Uses the same path and answer type as `getSavedItems`, but goes through `getLive`.
 */
export const getSavedItemsLive = () => getLive<SavedItems>('/consumer/saved-items');

interface NewSavedItem {
  productId: string;
  quantity: number;
  preferredMerchantId?: string;
}

export const saveItem = (item: NewSavedItem) => post('/consumer/saved-items', item);

/** @public */
export const updateSavedItem = async (savedItemId: string, change: object) =>
  put(path`/consumer/saved-items/${savedItemId}`, change);

export async function deleteSavedItem(savedItemId: string): Promise<void> {
  await remove(path`/consumer/saved-items/${savedItemId}`);
}

/**
 * What the customer buys again and again.
 * @public
 */
export const getRepeatProducts = () => get('/consumer/repeat-products');
