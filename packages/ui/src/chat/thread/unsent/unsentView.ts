import type { PickedImage } from '../../../media/pickImage';
import type { OutgoingMessage } from './outgoingMessage';

export interface UnsentView {
  /** Whether the messages that an earlier run has kept on the device have been read. */
  saved: 'opening' | 'failed' | 'ready';
  /** The device keeps what is written here; otherwise it is gone with the app. */
  isKept: boolean;
  text: string;
  photos: PickedImage[];
  composing: Composing;
  /** In the order in which they were sent. */
  messages: readonly OutgoingMessage[];
  /** The device could not keep the text in the composer. */
  draftProblem: boolean;
  /** Something else is wrong with keeping things on the device. */
  warning?: string;
  /** Why the message in the composer has not gone out. */
  note?: string;
  /** The messaging rules have stopped a message since the chat was opened. */
  policyRefusal: boolean;
}

export type Composing =
  | { state: 'free' }
  /** The text must not change while the device keeps it or gives it back. */
  | { state: 'saving' }
  /** The device may hold the message in spite of its error, so it is tried again unchanged. */
  | { state: 'unsaved'; message: OutgoingMessage }
  /** The next message may be written already. */
  | { state: 'sending' };

export const NOTHING_UNSENT: UnsentView = {
  saved: 'opening',
  isKept: true,
  draftProblem: false,
  text: '',
  photos: [],
  composing: { state: 'free' },
  messages: [],
  warning: undefined,
  policyRefusal: false,
};
