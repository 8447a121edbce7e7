import { type QueryClient, queryOptions } from '@tanstack/react-query';
import { type ConsumerChatEntry, listChats } from '../api/calls/chats';

/** The customer's conversations of all kinds, or those that match the search. */
export const chatsQuery = (search = '') =>
  queryOptions({
    queryKey: ['chats', search],
    queryFn: () => listChats(search),
    staleTime: 30_000,
    retry: false,
  });

export const unreadChats = (chats: readonly ConsumerChatEntry[] = []): number =>
  chats.filter(({ unread_count }) => unread_count > 0).length;

/** Something has changed that the lists of chats show. */
export const refreshChats = (queries: QueryClient): void => void queries.invalidateQueries({ queryKey: ['chats'] });
