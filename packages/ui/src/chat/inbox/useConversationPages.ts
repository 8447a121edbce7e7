import { useInfiniteQuery } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { useIsCovered } from '../../layout/Covered';
import { useNetworkStatus } from '../../network/useNetworkStatus';
import { useAppActive } from '../../surroundings/useAppActive';

const POLL_MS = 30_000;
/** How long a list is kept, so that it shows at once when the user comes back from a conversation. */
const KEEP_MS = 5 * 60_000;

interface Page<Entry> {
  entries: Entry[];
  next_cursor?: string | null;
}

interface Pages<Entry> {
  queryKey: readonly unknown[];
  /** The page after the cursor, or the first one. */
  read: (after?: string) => Promise<Page<Entry>>;
  /** False while this list is not shown. */
  enabled: boolean;
}

/**
 * A list of conversations, kept fresh while the user is there. Once it has several pages it stays as it is, until the
 * user asks for a fresh one.
 */
export function useConversationPages<Entry>({ queryKey, read, enabled }: Pages<Entry>) {
  const { online } = useNetworkStatus();
  const isCovered = useIsCovered();
  const isLive = useAppActive() && online;
  const query = useInfiniteQuery({
    queryKey,
    queryFn: ({ pageParam }) => read(pageParam),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: ({ next_cursor }) => next_cursor || undefined,
    // Behind a conversation, each message would otherwise have the whole list read again.
    enabled: enabled && !isCovered,
    retry: false,
    // Without a connection the read fails at once, and the screen says so.
    networkMode: 'always',
    gcTime: KEEP_MS,
    refetchInterval: ({ state }) => isLive && !isLong(state.data) && POLL_MS,
    refetchIntervalInBackground: true,
    refetchOnWindowFocus: false,
  });
  const { data, refetch, isFetching, hasNextPage, isFetchingNextPage } = query;

  const canRefresh = enabled && !isCovered && !isLong(data);
  const wasLive = useRef(isLive);
  useEffect(() => {
    if (isLive && !wasLive.current && canRefresh) void refetch({ cancelRefetch: false });
    wasLive.current = isLive;
  }, [isLive, canRefresh, refetch]);

  return {
    entries: enabled ? (data?.pages.flatMap(({ entries }) => entries) ?? []) : [],
    error: enabled ? query.error : null,
    isFirstRead: query.isLoading,
    isReading: isFetching,
    refresh: () => void refetch(),
    hasMore: enabled && hasNextPage,
    isReadingMore: isFetchingNextPage,
    readMore: () => void query.fetchNextPage(),
    isLong: enabled && isLong(data),
  };
}

const isLong = (data?: { pages: unknown[] }) => data !== undefined && data.pages.length > 1;
