import { useFocusEffect } from '@react-navigation/native';
import { type QueryClient, queryOptions, useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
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

/** How often what is on screen is read again. */
export const POLL_MS = { conversation: 15_000, list: 30_000 };

/** Refreshes the lists of chats whenever the screen comes to the front. */
export function useFreshChats(): void {
  const queries = useQueryClient();
  useFocusEffect(useCallback(() => refreshChats(queries), [queries]));
}
