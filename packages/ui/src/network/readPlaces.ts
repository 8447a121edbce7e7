/**
 * How many reads are on their way at once. It is less than what `agents/plugins/ServerClientFactory.kt` lets out, so a
 * call that leaves here leaves the phone, and its time limit can begin; and a write always finds a place.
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
