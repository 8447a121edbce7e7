import { useIsWide, useWideLayout } from '@marevo/ui';

export const shouldSplitChats = (isWideLayout: boolean, isLargeWindow: boolean): boolean =>
  isWideLayout && isLargeWindow;

/** Whether a conversation stands beside the list of chats. */
export const useConsumerSplitChat = (): boolean => shouldSplitChats(useWideLayout(), useIsWide('large'));
