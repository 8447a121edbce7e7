import { placeOfSent } from '@marevo/ui/writes';
import { recordsOf } from '../../records/assistant/blockFields';
import type { ShopAssistantAction, ShopAssistantMessage } from '../../records/assistant/ShopAssistantMessage';

/** Something said to the assistant, in words or by a tap on one of its answers. */
export interface Turn {
  /** The same on each try, so that the server answers it once. */
  id: string;
  text?: string;
  /** The words were taken out of the message box, and return there if they get no answer. */
  taken?: true;
  action?: ShopAssistantAction;
  missionId?: string;
  /** The newest message before this turn. Empty if there was none; left out if the conversation had not been read. */
  after?: string;
}

/** Where a turn stands in the conversation, oldest message first. -1 if it has not arrived. */
function placeOf({ text, action, after }: Turn, messages: readonly ShopAssistantMessage[]): number {
  if (after === undefined) return -1;
  return placeOfSent(messages, {
    after,
    idOf: ({ message_id }) => message_id,
    // A tap stands in the conversation as the type of its action, such as "[add_item]".
    isIt: (message) => message.direction === 'INBOUND' && message.text === (text ?? `[${action?.type}]`),
  });
}

export const hasArrived = (turn: Turn, messages: readonly ShopAssistantMessage[]): boolean =>
  placeOf(turn, messages) >= 0;

export function isAnswered(turn: Turn, messages: readonly ShopAssistantMessage[]): boolean {
  const place = placeOf(turn, messages);
  return place >= 0 && place < messages.length - 1;
}

/** The words of a turn that was answered with goods. `messages` may hold the answer alone. */
export function searchedWords(turn: Turn, messages: readonly ShopAssistantMessage[]): string | undefined {
  const answer = messages.slice(placeOf(turn, messages) + 1);
  const hasGoods = answer.some(({ blocks }) => recordsOf(blocks).some(({ type }) => type === 'product_cards'));
  return hasGoods ? turn.text : undefined;
}
