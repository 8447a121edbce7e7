/** Long enough to read a PIN that was shown, in seconds. */
export const HANDOVER = 30;

/** Something that waits for an answer, and the lever that gives it. */
export interface Waiting {
  lever: string;
  /** Tells the lever which record is answered. */
  body: Record<string, unknown>;
  /** How far the record is, if the lever is pulled for it more than once: each stage waits anew. */
  stage?: unknown;
  /** How long the answer takes; 10 if left out. */
  seconds?: number;
  /** Who answers, if it is somebody whom a visitor may play: a customer or a shop. */
  from?: string;
  /** Whom they answer. */
  to?: string;
}
