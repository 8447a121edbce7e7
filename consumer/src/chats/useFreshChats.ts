import { useFocusEffect } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
import { refreshChats } from './chatsQuery';

/** Refreshes the lists of chats whenever the screen comes to the front. */
export function useFreshChats(): void {
  const queries = useQueryClient();
  useFocusEffect(useCallback(() => refreshChats(queries), [queries]));
}
