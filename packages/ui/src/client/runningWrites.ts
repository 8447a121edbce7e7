const running = new Set<Promise<unknown>>();

/** Functions that send at once the writes that still wait, such as for further taps. */
export const waitingWrites = new Set<() => void>();

export function sendWaitingWrites(): void {
  for (const send of waitingWrites) send();
}

/** How much time a screen has to keep what must not be lost of an answer, such as a delivery PIN. */
const TAKE_ANSWER_MS = 300;

/** Notes a write until its outcome is known. */
export function noteWrite<Answer>(write: Promise<Answer>): Promise<Answer> {
  const forget = () => void running.delete(write);
  running.add(write);
  write.then(forget, forget);
  return write;
}

/**
 * Before a session ends: sends the writes that still wait, and waits until all are answered. If there are any, `onWait`
 * is called first. Each write has a time limit.
 */
export async function writesEnded(onWait?: () => void): Promise<void> {
  sendWaitingWrites();
  if (running.size === 0) return;
  onWait?.();
  await Promise.allSettled(running);
  await new Promise((resolve) => setTimeout(resolve, TAKE_ANSWER_MS));
}
