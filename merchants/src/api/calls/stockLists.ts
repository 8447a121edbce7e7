import { path } from '@marevo/ui/client';
import { harmless } from '@marevo/ui/writes';
import type {
  CartCopyItem,
  CartCopyResult,
  ShopOrderGroup,
  ShopOrderPreparation,
  StockList,
} from '../../records/StockList';
import { apiFetchLive } from '../apiFetch';
import { getLive } from '../call';

const LISTS = '/merchants/wholesale/shopping-lists';

/** The saved lists of the business, and its cart. */
export const listStockLists = () => getLive<{ lists: StockList[] }>(LISTS);

/** Makes the one cart, or a saved list. */
export const createStockList = (list: { cart: true } | { name: string }) =>
  apiFetchLive<{ list_id: string }>(LISTS, { method: 'POST', body: list });

interface ItemChange {
  wholesale_offer_id: string;
  /**
   * How many the list held when the buyer looked; null if none. If it holds another quantity by now, the server refuses
   * the change.
   */
  expected_quantity: number | null;
}

const setItem = (listId: string, body: object) =>
  harmless(apiFetchLive(path`/merchants/wholesale/shopping-lists/${listId}/items`, { method: 'PUT', body }));

/** Sets how many of an offer a list holds. */
export const setListItem = async (listId: string, item: ItemChange & { quantity: number }) => setItem(listId, item);

export const removeFromCart = async (cartId: string, item: ItemChange) => setItem(cartId, { ...item, remove: true });

export const removeFromList = async (listId: string, itemId: string) =>
  harmless(apiFetchLive(path`/merchants/wholesale/shopping-lists/${listId}/items/${itemId}`, { method: 'DELETE' }));

export const deleteStockList = async (listId: string) =>
  harmless(apiFetchLive(path`/merchants/wholesale/shopping-lists/${listId}`, { method: 'DELETE' }));

const order = async <Answer>(listId: string, body: object) =>
  apiFetchLive<Answer>(path`/merchants/wholesale/shopping-lists/${listId}/order`, { method: 'POST', body });

/** Makes an order for each shop out of its goods in the cart. */
export const prepareShopOrders = (cartId: string, cart_groups: ShopOrderGroup[]) =>
  order<ShopOrderPreparation>(cartId, { cart_groups });

export const copyListToCart = (listId: string, items: CartCopyItem[]) =>
  harmless(order<CartCopyResult>(listId, { copy_to_cart: true, items }));
