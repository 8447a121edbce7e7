interface ChatAttempt {
  text: string;
  /** Names the message to the server. */
  id: string;
}

/** The attempt for a text: the last one when it said the same, so that the server takes both for one message. */
export function sameChatAttempt(previous: ChatAttempt | null, text: string, makeId: () => string): ChatAttempt {
  const trimmed = text.trim();
  return previous?.text === trimmed ? previous : { text: trimmed, id: makeId() };
}
