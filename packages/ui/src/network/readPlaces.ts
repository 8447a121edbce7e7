/**
 * How many reads may be on their way at once. `agents/plugins/ServerClientFactory.kt` lets out more calls than that, so
 * a read that is sent here leaves the phone before its time limit runs, and a write always finds a place.
 */
const READS_AT_ONCE = 24;

let taken = 0;
const waiting: (() => void)[] = [];

/** Runs a read as soon as there is a place for it. */
export async function inReadPlace<Result>(read: () => Promise<Result>): Promise<Result> {
  if (taken < READS_AT_ONCE) taken += 1;
  else await new Promise<void>((resolve) => waiting.push(resolve));
  try {
    return await read();
  } finally {
    const next = waiting.shift();
    if (next) next();
    else taken -= 1;
  }
}
