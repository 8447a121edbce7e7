/*
 * Builds the chat endpoints that different kinds of user share. For each call askerOf supplies the
 * owner, which limits the conversations that can be reached, and the function that answers. A turn
 * picks or creates a conversation, gets the reply and stores both messages; the thread routes
 * list, show and mark as read what turns have stored.
 */
import {
  type AssistantConversation,
  assistantConversation,
  assistantConversationsIn,
  assistantMessage,
} from '../../records/assistantConversation';
import type { Call, SignedIn, SignedInRoutes } from '../../server/Family';
import { text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { conversationOf, conversationsOf, mentions, threadEntry } from './conversations';

const LABEL_LENGTH = 40;

interface Asker {
  /** Whose conversations these are. */
  owner: string;
  answer: (question: string) => string;
}

/** Question and answer stand in the conversation at once, also when the answer then gets lost. */
function note(world: World, { messages }: AssistantConversation, { question, answer }: Record<string, string>): void {
  // The answer is stamped a millisecond after the question, so it is the newest message by time as
  // well as by position.
  const [asked, answered] = [world.timeIn(0), world.timeIn(0.001)];
  messages.push(
    assistantMessage({ text: question, created_at: asked }),
    assistantMessage({ text: answer, created_at: answered, direction: 'OUTBOUND' }),
  );
}

/** The assistant below any base path; `askerOf` tells for whom it answers there. */
export function assistantRoutes(askerOf: (call: Call, who: SignedIn) => Asker): SignedInRoutes {
  const find = (call: Call, who: SignedIn, id: string | undefined) =>
    conversationOf(call.world, askerOf(call, who).owner, id);

  return {
    'POST /assistant/turn': (call, who) => {
      const { world, body } = call;
      const { owner, answer } = askerOf(call, who);
      const question = text(body.text);
      if (!question) throw new Refusal(400, 'Write a question first.');
      const named = text(body.conversation_id);
      const general = conversationsOf(world, owner).find(({ contextType }) => !contextType);
      // A named conversation must exist for this owner, or find refuses with 404. Without a name,
      // the latest conversation that has no contextType goes on, unless the caller asks for a new
      // one; if there is none, known is falsy and the next lines create it.
      const known = named ? find(call, who, named) : body.new_conversation !== true && general;
      const conversation = known || assistantConversation({ owner, label: question.slice(0, LABEL_LENGTH) });
      if (!known) assistantConversationsIn(world).push(conversation);
      const reply = answer(question);
      note(world, conversation, { question, answer: reply });
      return { conversation_id: conversation.id, text: reply };
    },
    'GET /assistant/threads': (call, who) => {
      const wanted = text(call.query.q);
      return conversationsOf(call.world, askerOf(call, who).owner)
        .filter((one) => mentions(one, wanted))
        .map(threadEntry);
    },
    'GET /assistant/threads/:conversation/messages': (call, who) => {
      const { label, messages } = find(call, who, call.params.conversation);
      return { label, messages };
    },
    'POST /assistant/threads/:conversation/read': (call, who) => {
      const conversation = find(call, who, call.params.conversation);
      // Moves the mark to the newest message, which brings unread_count to 0, since only later
      // messages count. An empty conversation gets an empty mark.
      conversation.readThrough = conversation.messages.at(-1)?.created_at ?? '';
    },
  };
}
