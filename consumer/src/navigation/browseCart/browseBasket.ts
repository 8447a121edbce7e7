/*
 * Describes the basket request as a shared query and counts its entries.
 */
import { queryOptions } from '@tanstack/react-query';
import { getLive } from '../../api/call';

/** The second-hand things that the customer wants to buy. */
export interface BrowseBasket {
  items?: unknown[];
}

const getBrowseBasket = () => getLive<BrowseBasket>('/consumer/c2c/basket');

/**
 * An answer counts as fresh for 30 seconds; a failure is not retried.
 */
export const browseBasketQuery = queryOptions({
  queryKey: ['c2c-basket'],
  queryFn: getBrowseBasket,
  staleTime: 30_000,
  retry: false,
});

/**
 * A basket not loaded yet counts as 0.
 */
export const basketUnits = (basket: BrowseBasket | null | undefined): number => basket?.items?.length ?? 0;
