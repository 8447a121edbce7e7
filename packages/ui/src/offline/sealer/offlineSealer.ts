/** Turns a text into one that only this installation can open. */
export interface OfflineSealer {
  /** Begins every sealed text. */
  readonly prefix: string;
  /** The sealed text doesn't hold the context, yet opens only with the same one. */
  seal(text: string, context: string): Promise<string>;
  /** Fails with `UnreadableTextError` if the text can never be opened; with another error if it can't be now. */
  open(sealedText: string, context: string): Promise<string>;
  /** Forgets the key that is in memory; the next call reads it again. */
  reset(): void;
}

/** The text was changed, or sealed with another key or context. Trying again doesn't help. */
export class UnreadableTextError extends Error {
  override name = 'UnreadableTextError';
}
