import type { BuyTab } from '../navigation/routes';
import type { SearchScope } from '../records/WholesaleOffer';

/** What the buying home remembers while it is open, also about the tabs that are not shown. */
export interface BuyState {
  tab: BuyTab;
  shopName: string;
  shopScope: SearchScope;
  /** Where each page of shops began that the buyer went through. The last one is on screen. */
  shopPages: readonly number[];
  orderWords: string;
  goodsWords: string;
  showsPastOrders: boolean;
  /** The buyer has just asked for the past orders: the page scrolls to them. */
  leadsToPastOrders: boolean;
  openPanels: readonly BuyPanel[];
  /** The buyer looks at other goods than the product to restock. */
  browsesOthers: boolean;
}

export type BuyPanel = 'regularShops' | 'comparison' | 'problems' | 'tools';

export const FIRST_PAGE = [0] as const;

/** What leads to the orders of the past. */
export const PAST_ORDERS = { tab: 'orders', showsPastOrders: true, leadsToPastOrders: true } as const;

export const startBuying = (start: Pick<BuyState, 'tab'> & Partial<BuyState>): BuyState => ({
  shopName: '',
  shopScope: 'local',
  shopPages: FIRST_PAGE,
  orderWords: '',
  goodsWords: '',
  showsPastOrders: false,
  leadsToPastOrders: false,
  openPanels: [],
  browsesOthers: false,
  ...start,
});

export const changeBuying = (state: BuyState, change: Partial<BuyState>): BuyState => ({
  ...state,
  leadsToPastOrders: false,
  // Old search words would hide the order that the buyer looks for now.
  ...(change.tab === 'orders' && { orderWords: '' }),
  ...change,
});

/** What each tab gets. */
export interface BuyTabProps {
  state: BuyState;
  change: (change: Partial<BuyState>) => void;
}
