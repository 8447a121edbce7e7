import type { BuyTab } from '../navigation/routes';
import type { SearchScope } from '../records/WholesaleOffer';

/** What the buying home remembers while it stands, also of the tabs that are not shown. */
export interface BuyState {
  tab: BuyTab;
  shopName: string;
  shopScope: SearchScope;
  /** Where the pages of shops began that led to the present one, which is the last. */
  shopPages: readonly number[];
  orderWords: string;
  goodsWords: string;
  showsPastOrders: boolean;
  /** They were just asked for by name, and come into view. */
  leadsToPastOrders: boolean;
  openPanels: readonly BuyPanel[];
  /** Other goods than those to restock. */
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
  // Words of before would hide the order that its user looks for now.
  ...(change.tab === 'orders' && { orderWords: '' }),
  ...change,
});

/** What each tab gets. */
export interface BuyTabProps {
  state: BuyState;
  change: (change: Partial<BuyState>) => void;
}
