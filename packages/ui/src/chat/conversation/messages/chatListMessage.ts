import type { ReactNode } from 'react';

export type MessageState = 'queued' | 'sending' | 'sent' | 'read' | 'failed';

/** A message as `MessageList` shows it. */
export interface ChatListMessage {
  /**
   * Unique in the list. Keep an own message's id when the server has confirmed it: with another id, it counts as a new
   * message.
   */
  id: string;
  author: 'me' | 'them' | 'system';
  senderLabel?: string;
  /** What a screen reader says. It may be left out if `body` is text. */
  text?: string;
  /** Text, or an element that brings its own accessibility. */
  body: ReactNode;
  /** Empty if the time is unknown. */
  createdAt: string;
  /** A short line above the bubble, such as an order's number. */
  context?: string;
  /** For own messages. */
  state?: MessageState;
  testID?: string;
  /** Offered under a message that is not sent, as are the two below. */
  onRetry?: () => void;
  onEdit?: () => void;
  remove?: { label: string; onPress: () => void };
}

export const MESSAGE_STATE_LABEL: Record<MessageState, string> = {
  queued: 'Waiting for connection',
  sending: 'Sending',
  sent: 'Sent',
  read: 'Read',
  failed: 'Not sent',
};
