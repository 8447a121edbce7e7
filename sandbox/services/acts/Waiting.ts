/** Something that waits for an answer, and the lever that gives it. */
export interface Waiting {
  lever: string;
  /** Names what is answered. */
  body: Record<string, unknown>;
  /** How far it is, where the same call of the lever brings it on more than once: with each stage the time begins anew. */
  stage?: unknown;
  /** After how long; 10 unless given. */
  seconds?: number;
  /** Who answers, if it is somebody whom a visitor may play: a customer or a shop. */
  from?: string;
  /** Whom they answer. */
  to?: string;
}
