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

const LABEL_LENGTH = 40;

interface Asker {
  /** Whose conversations these are. */
  owner: string;
  answer: (question: string) => string;
}

function threadEntry({ id, label, contextType, readThrough, messages }: AssistantConversation) {
  const newest = messages.at(-1);
  return {
    conversation_id: id,
    label,
    context_type: contextType,
    preview: newest?.text ?? '',
    last_message_at: newest?.created_at ?? '',
    unread_count: messages.filter((one) => one.direction === 'OUTBOUND' && one.created_at > readThrough).length,
  };
}

/** Question and answer stand in the conversation at once, also when the answer then gets lost. */
function note(world: World, { messages }: AssistantConversation, { question, answer }: Record<string, string>): void {
  const [asked, answered] = [world.timeIn(0), world.timeIn(0.001)];
  messages.push(
    assistantMessage({ text: question, created_at: asked }),
    assistantMessage({ text: answer, created_at: answered, direction: 'OUTBOUND' }),
  );
}

/** The assistant below any base path; `askerOf` tells for whom it answers there. */
export function assistantRoutes(askerOf: (call: Call, who: SignedIn) => Asker): SignedInRoutes {
  const ownedBy = (world: World, owner: string) =>
    assistantConversationsIn(world)
      .filter((one) => one.owner === owner)
      .sort((a, b) => ((a.messages.at(-1)?.created_at ?? '') > (b.messages.at(-1)?.created_at ?? '') ? -1 : 1));
  const find = (call: Call, who: SignedIn, id: string | undefined) => {
    const found = ownedBy(call.world, askerOf(call, who).owner).find((one) => one.id === id);
    if (!found) throw new Refusal(404, 'This conversation does not exist.');
    return found;
  };

  return {
    'POST /assistant/turn': (call, who) => {
      const { world, body } = call;
      const { owner, answer } = askerOf(call, who);
      const question = text(body.text);
      if (!question) throw new Refusal(400, 'Write a question first.');
      const named = text(body.conversation_id);
      const general = ownedBy(world, owner).find(({ contextType }) => !contextType);
      const known = named ? find(call, who, named) : body.new_conversation !== true && general;
      const conversation = known || assistantConversation({ owner, label: question.slice(0, LABEL_LENGTH) });
      if (!known) assistantConversationsIn(world).push(conversation);
      const reply = answer(question);
      note(world, conversation, { question, answer: reply });
      return { conversation_id: conversation.id, text: reply };
    },
    'GET /assistant/threads': (call, who) => {
      const wanted = text(call.query.q).toLowerCase();
      return ownedBy(call.world, askerOf(call, who).owner)
        .filter(({ label, messages }) =>
          [label, ...messages.map((one) => one.text)].some((one) => one.toLowerCase().includes(wanted)),
        )
        .map(threadEntry);
    },
    'GET /assistant/threads/:conversation/messages': (call, who) => {
      const { label, messages } = find(call, who, call.params.conversation);
      return { label, messages };
    },
    'POST /assistant/threads/:conversation/read': (call, who) => {
      const conversation = find(call, who, call.params.conversation);
      conversation.readThrough = conversation.messages.at(-1)?.created_at ?? '';
    },
  };
}
