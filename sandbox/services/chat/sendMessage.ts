/*
 * Checks a client's message against the state of the thread, its length and the messaging rules,
 * then writes it and sets off the answer of the other side. Each check throws, so a refused
 * message leaves no trace in the thread.
 */
import type { Account } from '../../records/account';
import type { ChatMessage, ChatThread } from '../../records/chatThread';
import type { Call } from '../../server/Family';
import { text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import { keepPhotos } from './chatPhotos';
import type { ChatSides } from './chatSides';
import { checkMessage } from './messagingRules';
import { letAnswer, writeMessage } from './writeMessage';

const LONGEST = 2000;

/** Takes the message that a client sends, or refuses it whole. The other side answers after a while. */
export function sendMessage(
  { world, body }: Call,
  account: Account,
  { thread, self, other }: ChatSides & { thread: ChatThread },
): ChatMessage {
  const words = text(body.body);
  const hasPhotos = Array.isArray(body.photos) && body.photos.length > 0;
  if (thread.closedNote) throw new Refusal(409, thread.closedNote);
  // A photo without words is a message too; only one with neither is refused.
  if (!words && !hasPhotos) throw new Refusal(400, 'Write a message first.');
  if (words.length > LONGEST) throw new Refusal(400, 'This message is too long.');
  if (hasPhotos && thread.photosLocked) throw new Refusal(409, thread.photosLocked);
  checkMessage(world, account, { body: words, guarded: thread.guarded });

  // The photos are kept while the arguments are built, before writeMessage runs. If keepPhotos
  // refuses them, no message is written.
  const message = writeMessage(world, thread, {
    from: self.id,
    body: words,
    photos: keepPhotos(world, body.photos),
    orderId: text(body.order_id) || undefined,
    productId: text(body.product_id) || undefined,
  });
  letAnswer(world, thread, other);
  return message;
}
