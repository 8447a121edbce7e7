import { perOwner } from '@marevo/ui/writes';
import { type ClientSession, currentSession } from '../../api/clientSession';
import { Talk } from './Talk';

/** By conversation. The latest one has no name until it was read. */
const talks = perOwner((_: ClientSession, _conversationId) => new Talk());

export const talkIn = (conversationId: string) => talks(currentSession(), conversationId);

/** By conversation about one order or refund. Each has a screen of its own, and the assistant opens none by itself. */
const talksAbout = perOwner((_: ClientSession, _conversationId) => new Talk());

export const talkAbout = (conversationId: string) => talksAbout(currentSession(), conversationId);

/** What is said in the latest conversation. What was begun before its id is known goes on under it. */
export function latestTalk(conversationId: string): Talk {
  const all = talks.allOf(currentSession());
  const unnamed = all.get('');
  if (conversationId === '' || !unnamed) return talkIn(conversationId);
  const named = all.get(conversationId);
  // Another screen may show the named one. What is on its way ends where it began.
  const isUnderWay = unnamed.isSending() && !named?.isSending();
  const [stays, ends] = named && !isUnderWay ? [named, unnamed] : [unnamed, named];
  if (ends) stays.takeOver(ends);
  all.delete('');
  all.set(conversationId, stays);
  return stays;
}

/** The conversation with the newest words without an answer. The server knows nothing of them, and calls another the latest. */
export const unansweredConversation = (): string | undefined =>
  [...talks.allOf(currentSession())].filter(([id, talk]) => id !== '' && talk.hasWords()).at(-1)?.[0];

/** For a customer who has deleted their conversations. */
export function forgetTalks(): void {
  for (const { allOf } of [talks, talksAbout]) for (const talk of allOf(currentSession()).values()) talk.forget();
}
