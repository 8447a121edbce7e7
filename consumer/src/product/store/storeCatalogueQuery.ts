import { infiniteQueryOptions } from '@tanstack/react-query';
import { getMerchantCatalogPage } from '../../api/calls/merchants';
import type { MerchantCatalogPage, StoreListing } from '../../records/goods/shops';
import { nextDiscoveryCursor, uniqueDiscoveryRows } from '../../search/discoveryPaging';

/** All products of a store, or those that a search in it finds. */
export const storeCatalogueQuery = (merchantId: string, q: string) =>
  infiniteQueryOptions({
    queryKey: ['merchant-catalog', merchantId, q],
    queryFn: ({ pageParam: cursor }) => getMerchantCatalogPage(merchantId, { cursor, q: q || undefined }),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: (last, _pages, _cursor, used) => nextDiscoveryCursor(last.next_cursor, used),
    staleTime: 30_000,
  });

/** The products of all pages, each at its first place. */
export const storeProducts = (pages: readonly MerchantCatalogPage[] = []): StoreListing[] =>
  uniqueDiscoveryRows(
    pages.flatMap(({ items }) => items ?? []),
    ({ merchant_product_id }) => merchant_product_id,
  );
