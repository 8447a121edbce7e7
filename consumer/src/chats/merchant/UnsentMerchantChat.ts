import { messagingPolicyError, type PickedImage } from '@marevo/ui';
import { isDefiniteRefusal, perOwner, shortRequestKey, ViewStore } from '@marevo/ui/writes';
import { sendMerchantMessage } from '../../api/calls/messages';
import { type ClientSession, currentSession } from '../../api/clientSession';
import { serverMessage } from '../../api/serverMessage';

type Delivery =
  | { state: 'sending' }
  /** The server has the message. It stays here until the conversation has been read again. */
  | { state: 'sent' }
  /** Refused, if there is a `reason`. Otherwise it may have arrived, so it is sent again only under the same id. */
  | { state: 'failed'; reason?: string; repeated?: boolean }
  /** The messaging rules have stopped it: it goes out only as a new message. */
  | { state: 'forbidden' };

/** An own message that the conversation does not show yet. */
export interface PendingMerchantMessage {
  /** Names the message to the server, on every attempt. */
  cid: string;
  body: string;
  photos: PickedImage[];
  /** What it is about. */
  productId?: string;
  orderId?: string;
  createdAt: string;
  delivery: Delivery;
}

interface UnsentView {
  /** The photos in the composer. */
  photos: PickedImage[];
  messages: readonly PendingMerchantMessage[];
  /** Why the messaging rules have stopped the latest message. */
  refusal: ReturnType<typeof messagingPolicyError>;
}

/**
 * What the customer has written to a shop and the server has not confirmed. It outlives the screen, but not the
 * session, and the device keeps nothing of it.
 */
export class UnsentMerchantChat extends ViewStore<UnsentView> {
  constructor(private readonly threadId: string) {
    super({ photos: [], messages: [], refusal: null });
  }

  setPhotos = (photos: PickedImage[]): void => this.show({ photos });

  /** Sends the text with the photos of the composer. Returns whether it arrived. */
  send(text: Pick<PendingMerchantMessage, 'body' | 'productId' | 'orderId'>): Promise<boolean> {
    const { photos, messages } = this.view;
    const createdAt = new Date().toISOString();
    const message = { ...text, cid: shortRequestKey(), photos, createdAt, delivery: { state: 'sending' } as const };
    this.show({ photos: [], messages: [...messages, message], refusal: null });
    return this.push(message);
  }

  async retry(cid: string): Promise<boolean> {
    const message = this.view.messages.find((one) => one.cid === cid);
    if (message?.delivery.state !== 'failed') return false;
    this.change(cid, { state: 'sending' });
    return this.push(message);
  }

  /**
   * A message whose answer was lost may have arrived, and would then show twice. Sends such messages once more, under
   * the same ids, to find out. Returns whether the server has one of them.
   */
  async repeatLost(): Promise<boolean> {
    const lost = this.view.messages.filter(
      ({ delivery }) => delivery.state === 'failed' && delivery.reason === undefined && !delivery.repeated,
    );
    for (const { cid } of lost) this.change(cid, { state: 'sending' });
    const outcomes = await Promise.all(lost.map((message) => this.push(message, true)));
    return outcomes.includes(true);
  }

  /** Puts the photos of a message back into the composer and returns its words. */
  takeBack({ cid, body, photos }: PendingMerchantMessage): string {
    this.settle([cid]);
    this.show({ photos, refusal: null });
    return body;
  }

  /** The messages that the server has. The next answer of the conversation shows them. */
  sentIds = () => this.view.messages.filter(({ delivery }) => delivery.state === 'sent').map(({ cid }) => cid);

  /** Forgets messages, such as those that the conversation shows now. */
  settle(cids: readonly string[]): void {
    const messages = this.view.messages.filter(({ cid }) => !cids.includes(cid));
    if (messages.length < this.view.messages.length) this.show({ messages });
  }

  private async push(message: PendingMerchantMessage, repeated = false): Promise<boolean> {
    const { cid, body, photos, productId, orderId } = message;
    const sent = photos.map(({ base64 }) => ({ dataBase64: base64 }));
    try {
      await sendMerchantMessage(this.threadId, { text: body, clientMessageId: cid, productId, orderId, photos: sent });
    } catch (error) {
      const refusal = messagingPolicyError(error);
      if (refusal) this.show({ refusal });
      const reason = isDefiniteRefusal(error) ? serverMessage(error, '') : undefined;
      this.change(cid, refusal ? { state: 'forbidden' } : { state: 'failed', reason, repeated });
      return false;
    }
    this.change(cid, { state: 'sent' });
    return true;
  }

  private change(cid: string, delivery: Delivery): void {
    this.show({ messages: this.view.messages.map((one) => (one.cid === cid ? { ...one, delivery } : one)) });
  }
}

const chats = perOwner((_: ClientSession, threadId) => new UnsentMerchantChat(threadId));

/** The unsent messages of a conversation, in the current session. */
export const unsentMerchantChat = (threadId: string): UnsentMerchantChat => chats(currentSession(), threadId);

interface ChatAttempt {
  text: string;
  /** Names the message to the server. */
  id: string;
}

/**
 * The attempt for a text: the last one when it said the same, so that the server takes both for one message.
 * @public
 */
export function sameChatAttempt(previous: ChatAttempt | null, text: string, makeId: () => string): ChatAttempt {
  const trimmed = text.trim();
  return previous?.text === trimmed ? previous : { text: trimmed, id: makeId() };
}
