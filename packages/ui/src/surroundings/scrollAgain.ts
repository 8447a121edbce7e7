/** Any sooner, it would not tell of the second step. */
export const AGAIN_MS = 100;

/**
 * Scrolls now and a little later: Android scrolls before it has drawn what is new, and falls short of a place that is new,
 * too. Answers how to leave out the second step.
 */
export function scrollAgain(step: () => void): () => void {
  step();
  const timer = setTimeout(step, AGAIN_MS);
  return () => clearTimeout(timer);
}
