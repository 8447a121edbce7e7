import { type QueryKey, useInfiniteQuery } from '@tanstack/react-query';
import { useWhileShown } from '../../navigation/useWhileShown';

/** How long a list is kept, so that it shows at once when the user comes back to a section. */
export const KEEP_MS = 5 * 60_000;

/** How often to read what changes by itself. */
export const POLL_MS = 30_000;

interface HubPages<Page, Row> {
  queryKey: QueryKey;
  /** The page before this id, or the first one. */
  read: (beforeId?: string) => Promise<Page>;
  rowsOf: (page: Page) => Row[] | null | undefined;
  idOf: (row: Row) => string;
  refetchInterval?: number | false;
}

/** A list of the seller's, page by page. A row that has moved on between the reads of two pages is listed once. */
export function useHubPages<Page extends { next_before_id?: string | null }, Row>({
  queryKey,
  read,
  rowsOf,
  idOf,
  refetchInterval = false,
}: HubPages<Page, Row>) {
  const query = useInfiniteQuery({
    queryKey,
    queryFn: ({ pageParam }) => read(pageParam),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: ({ next_before_id }) => next_before_id || undefined,
    retry: false,
    gcTime: KEEP_MS,
    refetchInterval,
    enabled: useWhileShown(),
  });
  const pages = query.data?.pages ?? [];
  const rows = pages.flatMap((page) => rowsOf(page) ?? []);
  // A map keeps the first place of an id, and its last content.
  return { ...query, firstPage: pages[0], rows: [...new Map(rows.map((row) => [String(idOf(row)), row])).values()] };
}
