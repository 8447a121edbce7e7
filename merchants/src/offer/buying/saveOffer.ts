import { arrivedAnyway, perSignIn, WriteRunner } from '@marevo/ui/writes';
import { createStockList, listStockLists, setListItem } from '../../api/calls/stockLists';
import { accountKey } from '../../api/clientSession';
import type { StockList } from '../../records/StockList';
import { confirmOffer, requireSignIn, type SeenOffer } from './confirmOffer';

interface SavedOffer extends SeenOffer {
  toCart: boolean;
  /** Left out if the cart or the first saved list is still to be made. */
  listId?: string;
  /** How much of the offer the list held when the buyer looked. */
  previous: number | null;
}

export const heldIn = (list: Pick<StockList, 'items'> | undefined, offerId: string): number | null =>
  list?.items.find(({ wholesale_offer_id }) => wholesale_offer_id === offerId)?.quantity ?? null;

const readLists = async () => (await listStockLists()).lists;

/** Puts the seen quantity into the cart or a saved list, unless the offer or the list changed since the buyer looked. */
export async function saveOffer(save: SavedOffer): Promise<void> {
  await confirmOffer(save);
  const lists = await readLists();
  requireSignIn(save);
  newLists().settle(lists);
  const list = save.toCart ? cartAsSeen(save, lists) : listAsSeen(save, lists);
  const listId = list?.list_id ?? (await makeList(save.toCart));
  requireSignIn(save);

  const { offer, quote } = save.review;
  const { wholesale_offer_id } = offer;
  const item = { wholesale_offer_id, quantity: quote.quantity, expected_quantity: save.previous };
  const isSaved = async () => {
    const now = (await readLists()).find(({ list_id }) => list_id === listId);
    return heldIn(now, wholesale_offer_id) === quote.quantity;
  };
  await setListItem(listId, item).catch((error) => arrivedAnyway(error, isSaved));
}

const isAsSeen = ({ review, previous }: SavedOffer, list?: StockList) =>
  heldIn(list, review.offer.wholesale_offer_id) === previous;

function cartAsSeen(save: SavedOffer, lists: StockList[]): StockList | undefined {
  const cart = lists.find(({ is_cart }) => is_cart);
  if (!isAsSeen(save, cart)) throw new Error('Your cart changed. Check the quantity again.');
  return cart;
}

function listAsSeen(save: SavedOffer, lists: StockList[]): StockList | undefined {
  const saved = lists.filter(({ is_cart }) => !is_cart);
  if (!save.listId) {
    if (saved.length > 0) throw new Error('A stock list already exists. Choose the list to use.');
    return undefined;
  }
  const list = saved.find(({ list_id }) => list_id === save.listId);
  if (!list || !isAsSeen(save, list)) throw new Error('Your stock list changed. Check the list again.');
  return list;
}

const runners = perSignIn(() => new WriteRunner());

/** The lists that this member has begun to make without getting an answer. */
const newLists = () => runners(accountKey('new lists'));

/** Makes the cart or a first list. There was none a moment ago, so one found after a lost answer is the new one. */
async function makeList(toCart: boolean): Promise<string> {
  const isIt = ({ is_cart }: StockList) => is_cart === toCart;
  const { answer, now } = await newLists().run({
    name: toCart ? 'cart' : 'list',
    sends: toCart,
    send: () => createStockList(toCart ? { cart: true } : { name: 'My stock list' }),
    read: readLists,
    // A second try makes no second cart, but a second list if the first one still arrives.
    isDone: (lists) => lists.some(isIt) || (toCart ? false : 'unknown'),
  });
  const list = answer ?? now?.find(isIt);
  if (!list) throw new Error('Something went wrong. Please try again.');
  return list.list_id;
}
