import { useEffect, useRef } from 'react';
import type { UnsentChat } from './UnsentChat';
import { useUnsent } from './useUnsentChat';

interface Replay {
  chat: UnsentChat;
  /** Reads the thread afresh, and returns whether it can be written to. */
  readIsOpen: () => Promise<boolean>;
  isOpen: boolean;
  /** The user is there, and the server can be reached. */
  isLive: boolean;
  /** When the server last answered with the thread: what still waits is tried again after the next answer. */
  answeredAt: number;
}

/** Sends what had to wait for a connection as soon as there is one, and settles what got lost on its way. */
export function useReplay({ chat, readIsOpen, isOpen, isLive, answeredAt }: Replay): void {
  const isReady = useUnsent(chat, ({ saved }) => saved === 'ready');
  const isWaiting = useUnsent(chat, ({ messages }) => messages.some(isQueued)) && isReady;
  const mayGoOn = useRef(isLive);
  useEffect(() => {
    mayGoOn.current = isLive;
  }, [isLive]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: `answeredAt` stands for a new answer
  useEffect(() => {
    if (isWaiting && isOpen && isLive) void chat.replay(readIsOpen, () => mayGoOn.current);
  }, [chat, readIsOpen, isWaiting, isOpen, isLive, answeredAt]);

  // Not right after the failure: an answer shows that the server can be reached again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: `answeredAt` stands for a new answer
  useEffect(() => {
    if (isReady && isOpen && isLive) void chat.repeatLost(() => mayGoOn.current);
  }, [chat, isReady, isOpen, isLive, answeredAt]);
}

const isQueued = ({ delivery }: { delivery: { state: string } }) => delivery.state === 'queued';
