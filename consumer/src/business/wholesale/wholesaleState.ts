import type { Dispatch } from 'react';
import type { BusinessWholesaleCategory, BusinessWholesaler } from '../../records/business/wholesale';

/** Empty for all towns. A town always goes with the scope "local". */
interface Town {
  city_id?: string;
  scope?: 'local';
}

/** What the server was asked for last; further pages follow from it. */
export type WholesaleSearch =
  | { finds: 'categories'; filters: Town & { ref?: string } }
  | { finds: 'goods'; filters: Town & { q?: string; categoryId?: string; supplierId?: string } }
  | { finds: 'wholesalers'; filters: Town & { q?: string } };

export interface OpenOffer {
  offerId: string;
  /** Left out if the server is to choose. */
  quantity?: number;
}

export type WholesaleTab = 'goods' | 'wholesalers' | 'lists' | 'prices';

export interface WholesaleState {
  tab: WholesaleTab;
  /** The words of each search, as typed. */
  words: { goods: string; wholesalers: string };
  /** Empty: all towns. */
  townId: string;
  /** These two narrow the search for goods. */
  category?: { id: string; name: string };
  wholesaler?: { id: string; name: string };
  search: WholesaleSearch;
  /** Counts the searches, so that the same one can be made again. */
  searches: number;
  /** Counts the searches that took the place of an open offer: the list behind it then begins anew. */
  departures: number;
  offer?: OpenOffer;
  /** The list into which goods are saved. */
  listId: string;
  /** Tells what was sent last. */
  notice?: string;
}

export const START: WholesaleState = {
  tab: 'goods',
  words: { goods: '', wholesalers: '' },
  townId: '',
  search: { finds: 'categories', filters: {} },
  searches: 0,
  departures: 0,
  listId: '',
};

export type WholesaleEvent =
  | { type: 'tabChosen'; tab: WholesaleTab }
  | { type: 'typed'; text: string }
  | { type: 'townChosen'; townId: string }
  | { type: 'searched' }
  | { type: 'categoryOpened'; category: BusinessWholesaleCategory }
  | { type: 'wholesalerOpened'; wholesaler: BusinessWholesaler }
  | ({ type: 'offerOpened' } & OpenOffer)
  | { type: 'offerClosed' }
  | { type: 'listChosen'; listId: string }
  /** Something was sent to wholesalers: the last tab shows what becomes of it. */
  | { type: 'sent'; notice: string };

/** What the tabs of the page get. */
export interface WholesaleProps {
  state: WholesaleState;
  dispatch: Dispatch<WholesaleEvent>;
}

const townOf = ({ townId }: WholesaleState): Town => (townId ? { city_id: townId, scope: 'local' } : {});

const begin = (state: WholesaleState, search: WholesaleSearch): WholesaleState => ({
  ...state,
  search,
  searches: state.searches + 1,
  departures: state.departures + (state.offer ? 1 : 0),
  offer: undefined,
  notice: undefined,
});

const findWholesalers = (state: WholesaleState) =>
  begin(state, { finds: 'wholesalers', filters: { q: state.words.wholesalers.trim(), ...townOf(state) } });

const findGoods = (state: WholesaleState) =>
  begin(state, {
    finds: 'goods',
    filters: {
      q: state.words.goods.trim(),
      ...townOf(state),
      categoryId: state.category?.id,
      supplierId: state.wholesaler?.id,
    },
  });

const findCategories = (state: WholesaleState, ref?: string) =>
  begin(state, { finds: 'categories', filters: { ref, ...townOf(state) } });

const TABS: Record<WholesaleTab, (state: WholesaleState) => WholesaleState> = {
  goods: (state) => findCategories({ ...state, category: undefined, wholesaler: undefined }),
  wholesalers: (state) => findWholesalers({ ...state, category: undefined, wholesaler: undefined }),
  lists: (state) => ({ ...state, offer: undefined, notice: undefined }),
  prices: (state) => ({ ...state, offer: undefined, notice: undefined }),
};

/** Where the user stands on the page, and what is searched for. */
export function wholesaleState(state: WholesaleState, event: WholesaleEvent): WholesaleState {
  switch (event.type) {
    case 'tabChosen':
      return TABS[event.tab]({ ...state, tab: event.tab });
    case 'typed':
      return { ...state, words: { ...state.words, [state.tab]: event.text.slice(0, MOST_LETTERS) } };
    case 'townChosen':
      return { ...state, townId: event.townId };
    case 'searched':
      return state.tab === 'wholesalers' ? findWholesalers(state) : findGoods(state);
    case 'categoryOpened': {
      const { id, name, has_children } = event.category;
      const narrowed = { ...state, category: { id, name } };
      return has_children ? findCategories(narrowed, id) : findGoods(narrowed);
    }
    case 'wholesalerOpened': {
      const { merchant_id: id, business_name: name } = event.wholesaler;
      const words = { ...state.words, goods: '' };
      return findGoods({ ...state, tab: 'goods', words, category: undefined, wholesaler: { id, name } });
    }
    case 'offerOpened':
      return { ...state, offer: { offerId: event.offerId, quantity: event.quantity }, notice: undefined };
    case 'offerClosed':
      return { ...state, offer: undefined };
    case 'listChosen':
      return { ...state, listId: event.listId };
    case 'sent':
      return { ...TABS.prices(state), tab: 'prices', notice: event.notice };
  }
}

const MOST_LETTERS = 80;
