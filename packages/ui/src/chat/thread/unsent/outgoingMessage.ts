import type { PickedImage } from '../../../media/pickImage';
import { requestKey } from '../../../writes/requestKey';
import type { HumanChatMessage } from '../../humanChatThread';

export type Delivery =
  /** Waits for a connection, or for the messages before it. */
  | { state: 'queued'; repeated?: boolean }
  | { state: 'sending' }
  /** The server has it. It stays here until the thread has been read again. */
  | { state: 'sent' }
  /**
   * It goes out again only under the same id. With `lost`, only its answer was lost: the server may have it, and has
   * not been asked again.
   */
  | { state: 'failed'; reason: string; lost?: boolean }
  /** It will never go out. */
  | { state: 'refused'; reason: string; editable: boolean }
  /** The user has taken it back, and the device is forgetting it. */
  | { state: 'removing' };

/** An own message that the thread does not show yet. */
export interface OutgoingMessage {
  /** Names the message to the server, on every attempt. */
  cid: string;
  body: string;
  createdAt: string;
  photos: PickedImage[];
  delivery: Delivery;
  /** The device has it, too. */
  isKept?: boolean;
}

export function outgoingMessage(text: string, photos: PickedImage[]): OutgoingMessage {
  return {
    cid: requestKey('m-'),
    body: text.trim(),
    createdAt: new Date().toISOString(),
    photos,
    delivery: { state: 'queued' },
  };
}

/** Neither under way nor done: the user decides what becomes of it. */
export const isAtRest = ({ delivery: { state } }: OutgoingMessage) =>
  state === 'queued' || state === 'failed' || state === 'refused';

const CALLED: Delivery['state'][] = ['sent', 'sending', 'failed'];

/**
 * The unsent messages that stand among the new ones of the thread. Each new one stands for a single unsent one, since
 * equal words may have been sent twice. Those that the server has confirmed come first.
 */
export function arrivedAmong(messages: readonly OutgoingMessage[], news: readonly HumanChatMessage[]) {
  const left = news.filter(({ mine }) => mine);
  const called = CALLED.flatMap((state) => messages.filter(({ delivery }) => delivery.state === state));
  return called.filter(({ body, photos }) => {
    const at = left.findIndex((one) => one.body.trim() === body && (one.photos?.length ?? 0) === photos.length);
    if (at !== -1) left.splice(at, 1);
    return at !== -1;
  });
}

/**
 * Adds what the device has kept. Of a message that is under way, has just arrived or was never kept, memory knows more
 * than the device.
 */
export function withSaved(messages: readonly OutgoingMessage[], saved: OutgoingMessage[]): OutgoingMessage[] {
  const known = messages.filter((message) => !isAtRest(message) || !message.isKept);
  const same = (one: OutgoingMessage) => (other: OutgoingMessage) => other.cid === one.cid;
  return [
    ...known.filter((message) => !saved.some(same(message))),
    ...saved.map((message) => known.find(same(message)) ?? message),
  ];
}
