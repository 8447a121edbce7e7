/** How long after the first step the second one follows. Any sooner, Android would not tell of it. */
export const AGAIN_MS = 100;

/**
 * Scrolls now and a little later: Android scrolls before it has drawn what is new, and falls short of a place that is
 * new, too. Returns a function that leaves out the second step.
 */
export function scrollAgain(step: () => void): () => void {
  step();
  const timer = setTimeout(step, AGAIN_MS);
  return () => clearTimeout(timer);
}
