import type { ConsumerRouteParams } from '../navigation/routes';

interface SellingWords {
  /** Before the customer sells anything. */
  startTitle: string;
  accept: string;
  title: string;
  newListing: string;
  /** What a new listing is opened with. */
  newListingParams: ConsumerRouteParams['SellListing'];
}

/** What is said of things and, in "MOTORS", of spare parts. */
export const SELLING_WORDS: Record<'MARKET' | 'MOTORS', SellingWords> = {
  MARKET: {
    startTitle: 'Sell your own items',
    accept: 'Accept and add my item',
    title: 'Sell',
    newListing: 'Sell an item',
    newListingParams: undefined,
  },
  MOTORS: {
    startTitle: 'Sell a spare part',
    accept: 'Accept and add my part',
    title: 'Sell a spare part',
    newListing: 'Sell a spare part',
    newListingParams: { presentation: 'MOTORS' },
  },
};
