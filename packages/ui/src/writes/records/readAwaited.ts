import type { RecordWrite } from './RecordWrite';

/** How long to look for the write, counted from its answer. */
const LIMIT_MS = 5000;
const LOOKS_AT_MS = [700, 2200, LIMIT_MS];

/**
 * Reads the record after a write until it shows that write (`isAwaited`), since a server's reads may be a moment
 * behind. For a query, `readResult` does the same.
 */
export async function readAwaited<Seen>(write: Pick<RecordWrite<Seen, unknown>, 'read' | 'isAwaited'>): Promise<Seen> {
  const { read, isAwaited } = write;
  const from = performance.now();
  let now = await read();
  for (const atMs of LOOKS_AT_MS) {
    if (!isAwaited?.(now) || performance.now() - from >= LIMIT_MS) break;
    await new Promise((resolve) => setTimeout(resolve, from + atMs - performance.now()));
    now = await read();
  }
  return now;
}
