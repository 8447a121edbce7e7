import { perRun } from './perRun';

const memories = new Set<Map<string, unknown>>();

/** Makes one thing for each name and keeps it, such as unsent words, until somebody else signs in on this phone. */
export function perSignIn<Thing>(make: (name: string) => Thing): (name: string) => Thing {
  const things = new Map<string, Thing>();
  memories.add(things);
  return perRun(make, things);
}

export function forgetSignIn(): void {
  for (const things of memories) things.clear();
}
