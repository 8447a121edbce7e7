interface Sent<Message> {
  /** The id of the newest message when this one was sent. Missing if the conversation was empty. */
  after: string | null | undefined;
  idOf: (message: Message) => string;
  /** Whether a message is the sent one. Its id was lost with the answer, so it is known by its words. */
  isIt: (message: Message) => boolean;
}

/** After a lost answer: where a sent message stands in its conversation; -1 when it has not arrived. */
export function placeOfSent<Message>(messages: readonly Message[], { after, idOf, isIt }: Sent<Message>): number {
  const newest = messages.findIndex((message) => idOf(message) === after);
  return messages.findIndex((message, place) => place > newest && isIt(message));
}
