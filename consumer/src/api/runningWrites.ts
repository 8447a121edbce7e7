const running = new Set<Promise<unknown>>();

/** Notes a write until its outcome is known. */
export function noteWrite<Answer>(write: Promise<Answer>): Promise<Answer> {
  const forget = () => void running.delete(write);
  running.add(write);
  write.then(forget, forget);
  return write;
}

export const isWriting = () => running.size > 0;

/** Waits for the writes that are on their way. Each has a time limit, so this ends. */
export async function writesEnded(): Promise<void> {
  await Promise.allSettled(running);
}
