import { path } from '@marevo/ui/client';
import { harmless, withRecord } from '@marevo/ui/writes';
import type {
  CartCopyItem,
  CartCopyResult,
  ShopOrderGroup,
  ShopOrderPreparation,
  StockList,
} from '../../records/StockList';
import { getLive, post, put, remove } from '../call';

const LISTS = '/merchants/wholesale/shopping-lists';

/** The saved lists of the business, and its cart. */
export const listStockLists = () => getLive<{ lists: StockList[] }>(LISTS);

/** Makes the one cart, or a saved list. */
export const createStockList = (list: { cart: true } | { name: string }) =>
  withRecord(post<{ list_id: string }>(LISTS, list));

interface ItemChange {
  wholesale_offer_id: string;
  /**
   * How many the list held when the buyer looked; null if none. If it holds another quantity by now, the server refuses
   * the change.
   */
  expected_quantity: number | null;
}

const setItem = (listId: string, body: object) =>
  harmless(put(path`/merchants/wholesale/shopping-lists/${listId}/items`, body));

/** Sets how many of an offer a list holds. */
export const setListItem = async (listId: string, item: ItemChange & { quantity: number }) => setItem(listId, item);

export const removeFromCart = async (cartId: string, item: ItemChange) => setItem(cartId, { ...item, remove: true });

export const removeFromList = async (listId: string, itemId: string) =>
  harmless(remove(path`/merchants/wholesale/shopping-lists/${listId}/items/${itemId}`));

export const deleteStockList = async (listId: string) =>
  harmless(remove(path`/merchants/wholesale/shopping-lists/${listId}`));

const order = async <Answer>(listId: string, body: object) =>
  post<Answer>(path`/merchants/wholesale/shopping-lists/${listId}/order`, body);

/** Makes an order for each shop out of its goods in the cart. */
export const prepareShopOrders = (cartId: string, cart_groups: ShopOrderGroup[]) =>
  order<ShopOrderPreparation>(cartId, { cart_groups });

export const copyListToCart = (listId: string, items: CartCopyItem[]) =>
  harmless(order<CartCopyResult>(listId, { copy_to_cart: true, items }));
