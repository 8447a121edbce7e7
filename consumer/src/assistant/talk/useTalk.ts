import { useEffect, useSyncExternalStore } from 'react';
import type { ShopAssistantMessage } from '../../records/assistant/ShopAssistantMessage';
import type { Talk } from './Talk';

/** What is said in a conversation, next to its messages as they were read last, oldest first. */
export function useTalk(talk: Talk, messages: readonly ShopAssistantMessage[]) {
  const view = useSyncExternalStore(talk.subscribe, talk.getView);
  useEffect(() => talk.settle(messages), [talk, messages]);
  return view;
}
