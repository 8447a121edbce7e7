import { perOwner } from '@marevo/ui/writes';
import { type ClientSession, currentSession } from '../../api/clientSession';
import { Talk } from './Talk';

/** By the id of the conversation. The latest one has an empty id until it has been read. */
const talks = perOwner((_: ClientSession, _conversationId) => new Talk());

export const talkIn = (conversationId: string) => talks(currentSession(), conversationId);

/** By the id of a conversation about one order or refund. The assistant's own screen must not open one. */
const talksAbout = perOwner((_: ClientSession, _conversationId) => new Talk());

export const talkAbout = (conversationId: string) => talksAbout(currentSession(), conversationId);

/** What the customer says in the latest conversation. Words from before its id was known are taken along. */
export function latestTalk(conversationId: string): Talk {
  const all = talks.allOf(currentSession());
  const unnamed = all.get('');
  if (conversationId === '' || !unnamed) return talkIn(conversationId);
  const named = all.get(conversationId);
  // Another screen may show the `Talk` under the id, so that one stays, unless only the other waits for an answer.
  const isUnderWay = unnamed.isSending() && !named?.isSending();
  const [stays, ends] = named && !isUnderWay ? [named, unnamed] : [unnamed, named];
  if (ends) stays.takeOver(ends);
  all.delete('');
  all.set(conversationId, stays);
  return stays;
}

/** The conversation with the newest unanswered words. The server doesn't know them, so its latest may be another. */
export const unansweredConversation = (): string | undefined =>
  [...talks.allOf(currentSession())].filter(([id, talk]) => id !== '' && talk.hasWords()).at(-1)?.[0];

/** For a customer who has deleted their conversations. */
export function forgetTalks(): void {
  for (const { allOf } of [talks, talksAbout]) for (const talk of allOf(currentSession()).values()) talk.forget();
}
