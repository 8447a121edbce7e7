import { wordsOf } from '../shopping/soldWords';

const POLITE_WORDS = wordsOf(
  'hi hello hey good morning afternoon evening how are you there thanks thank very so much ok okay ' +
    'help me please i need can what do marevo ai',
);

/** What the assistant says to a greeting, and to a question that it has no answer for: what it knows, and who knows more. */
export function withoutAnswer(question: string, subjects: string): string {
  const words = wordsOf(question);
  const isPolite = words.length > 0 && words.every((word) => POLITE_WORDS.includes(word));
  return isPolite
    ? `Happy to help. Ask me about ${subjects}.`
    : `I can’t answer that. Ask me about ${subjects}. For all else, tap "Chat with Support" in Chats.`;
}
