/*
 * Reads the search results in pages and joins them into one list of rows without repeats. The
 * whole search is part of the query key, so a changed word, town or filter is a list of its own
 * that begins without a cursor.
 */
import { infiniteQueryOptions, useInfiniteQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { searchUsed } from '../../api/calls/secondhand';
import { useRefreshOnReconnect } from '../../discovery/useRefreshOnReconnect';
import { nextDiscoveryCursor, uniqueDiscoveryRows } from '../../search/discoveryPaging';
import { discoveryReadOptions } from '../../search/discoveryReads';
import { useFoundPages } from '../../search/useFoundPages';
import type { UsedSearch } from './usedSearch';

const usedListingsQuery = (search: UsedSearch) =>
  infiniteQueryOptions({
    queryKey: ['c2c-used', search],
    queryFn: ({ pageParam: cursor }) => searchUsed({ ...search, cursor }),
    initialPageParam: undefined as string | undefined,
    // The cursors already used are passed along, so that a server naming the same one again ends
    // the list instead of looping.
    getNextPageParam: ({ next_cursor }, _pages, _cursor, used) => nextDiscoveryCursor(next_cursor, used),
    staleTime: 30_000,
    ...discoveryReadOptions,
  });

/** Reads what people sell, page by page. */
export function useUsedListings(search: UsedSearch) {
  useRefreshOnReconnect();
  const found = useFoundPages(useInfiniteQuery(usedListingsQuery(search)));
  const { pages } = found;
  // A listing can move between pages while they are read, so it may arrive twice. The memo keeps
  // the same rows array until the pages change.
  const rows = useMemo(() => {
    const items = (pages ?? []).flatMap((page) => page.items);
    return uniqueDiscoveryRows(items, ({ listing_id }) => listing_id);
  }, [pages]);
  return { ...found, rows };
}

export type UsedListings = ReturnType<typeof useUsedListings>;
