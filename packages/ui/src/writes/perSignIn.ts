const memories = new Set<Map<string, unknown>>();

/** Makes one thing for each name and keeps it, such as unsent words, until somebody else signs in on this phone. */
export function perSignIn<Thing>(make: (name: string) => Thing): (name: string) => Thing {
  const things = new Map<string, Thing>();
  memories.add(things);
  return (name) => {
    const thing = things.get(name) ?? make(name);
    things.set(name, thing);
    return thing;
  };
}

export function forgetSignIn(): void {
  for (const things of memories) things.clear();
}
