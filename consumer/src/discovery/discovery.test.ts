/*
 * Checks the rules by which discovery answers are kept, shown, paged and read again. The first
 * cases call plain functions with inputs and compare what comes back. The last one runs a real
 * query client with live observers, and records which reads go out a second time after a
 * reconnect.
 */
import { NetworkUnavailableError, RequestTimeoutError } from '@marevo/ui';
import { QueryClient, QueryObserver } from '@tanstack/react-query';
import { acceptCachedDiscoveryAnswer } from '../api/keptAnswers';
import { canConfirmDiscoveryEmpty, readableDiscoveryData } from '../search/discoveryAnswer';
import { nextDiscoveryCursor, uniqueDiscoveryRows } from '../search/discoveryPaging';
import { discoveryReadOptions, refreshDiscoveryOnReconnect } from '../search/discoveryReads';
import { discoveryRouteKey } from '../search/discoveryRouteKey';

// A kept answer for a list must hold entries under the field of its own path: `items` does not
// serve a search. A single listing and the orders are accepted even as null or empty.
it.each([
  ['/consumer/search?q=tea', { results: [1] }, true],
  ['/consumer/search?q=tea', { results: [] }, false],
  ['/consumer/search', { items: [1] }, false],
  ['/consumer/c2c/listings', null, false],
  ['/consumer/c2c/listings/1', null, true],
  ['/consumer/orders', [], true],
])('decides whether %s may be answered by %j', (path, kept, accepted) => {
  expect(acceptCachedDiscoveryAnswer(path, kept)).toBe(accepted);
});

it('keeps what it had when no answer came, and drops what the server refused', () => {
  const data = ['rice'];
  expect(readableDiscoveryData({ data, error: null })).toBe(data);
  expect(readableDiscoveryData({ data, error: new NetworkUnavailableError() })).toBe(data);
  expect(readableDiscoveryData({ data, error: new RequestTimeoutError(false) })).toBe(data);
  expect(readableDiscoveryData({ data, error: new Error('Request failed with status 500') })).toBeUndefined();
});

// All three conditions must hold at once. A paused read is as uncertain as a running one.
it.each([
  [true, true, 'idle', true],
  [false, true, 'idle', false],
  [true, false, 'idle', false],
  [true, true, 'fetching', false],
  [true, true, 'paused', false],
] as const)('online %s, success %s, %s: an empty list is certain: %s', (online, isSuccess, fetchStatus, certain) => {
  expect(canConfirmDiscoveryEmpty(online, { isSuccess, fetchStatus })).toBe(certain);
});

it('ends the paging where the server repeats itself, and shows each row once', () => {
  expect(nextDiscoveryCursor('b', [undefined, 'a'])).toBe('b');
  // 'a' was already asked for; an empty or null cursor also ends the paging.
  for (const cursor of ['a', '', null]) expect(nextDiscoveryCursor(cursor, [undefined, 'a'])).toBeUndefined();
  // The row without an id is dropped, and of the two rows with id '1' the first stays.
  const rows = [{ id: '1' }, { id: '' }, { id: '2' }, { id: '1', again: true }];
  expect(uniqueDiscoveryRows(rows, (row) => row.id)).toEqual([{ id: '1' }, { id: '2' }]);
});

it('knows content by its parameters', () => {
  // An undefined parameter counts as null, but leaving it out gives another key.
  expect(discoveryRouteKey('rice', undefined)).toBe(discoveryRouteKey('rice', null));
  expect(discoveryRouteKey('rice')).not.toBe(discoveryRouteKey('rice', null));
});

it('reads discovery again after a break, but nothing that is still fresh or that the server refused', async () => {
  const queries = new QueryClient();
  const reads: string[] = [];
  const watch = (head: string, error?: Error, staleTime = 0) => {
    const queryFn = async () => {
      reads.push(head);
      if (error) throw error;
      return head;
    };
    const options = { ...discoveryReadOptions, queryKey: [head, 1], queryFn, staleTime };
    new QueryObserver(queries, options).subscribe(() => undefined);
  };
  watch('search');
  watch('explore', new NetworkUnavailableError());
  watch('listings', new Error('Request failed with status 500'));
  watch('restaurants', undefined, 60_000);
  watch('cart');
  // The first reads must have finished or failed before the list is emptied, or they would be
  // counted as repeated ones.
  await new Promise((resolve) => setTimeout(resolve, 10));
  reads.length = 0;
  await refreshDiscoveryOnReconnect(queries);
  // 'cart' is as stale as 'search', so only its key keeps it out.
  expect(reads).toEqual(['search', 'explore']);
  queries.clear();
});
