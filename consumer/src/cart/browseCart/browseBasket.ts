import { path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import { queryOptions } from '@tanstack/react-query';
import { getLive, post, remove } from '../../api/call';

/** The second-hand things that the customer wants to buy. */
export interface BrowseBasket {
  items?: { listing_id: string }[];
}

export const getBrowseBasket = () => getLive<BrowseBasket>('/consumer/c2c/basket');

export const addToBasket = (listingId: string) => withRecord(post<BrowseBasket>('/consumer/c2c/basket', { listingId }));

export const removeFromBasket = async (listingId: string) =>
  withRecord(remove<BrowseBasket>(path`/consumer/c2c/basket/${listingId}`));

export const browseBasketQuery = queryOptions({
  queryKey: ['c2c-basket'],
  queryFn: getBrowseBasket,
  staleTime: 30_000,
  retry: false,
});

export const basketUnits = (basket: BrowseBasket | null | undefined): number => basket?.items?.length ?? 0;
