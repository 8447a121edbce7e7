/** An own chat message that the server has not confirmed yet. */
export interface PendingChatMessage {
  /** Names the message in its thread, on every attempt to send it. */
  cid: string;
  body: string;
  createdAt: string;
  /** The last attempt failed. */
  failed: boolean;
  /** Waits for a connection and is then sent by itself. */
  queued?: boolean;
  photos: { dataBase64: string }[];
  /** The same photos as data addresses. */
  previews: string[];
  /** Why the last attempt failed. */
  reason?: string;
  /** No answer came to the last attempt, so the server may have the message. */
  lost?: boolean;
  /** Refused for good: it is never sent again. */
  permanent?: boolean;
  /** Refused for its wording: the text may go back into the composer. */
  editableRejected?: boolean;
}
