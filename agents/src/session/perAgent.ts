const memories = new Set<Map<string, unknown>>();

/** Makes one thing for each name and keeps it, such as unsent texts, while the same agent is signed in. */
export function perAgent<Thing>(make: (name: string) => Thing): (name: string) => Thing {
  const things = new Map<string, Thing>();
  memories.add(things);
  return (name) => {
    const thing = things.get(name) ?? make(name);
    things.set(name, thing);
    return thing;
  };
}

export function forgetAgent(): void {
  for (const things of memories) things.clear();
}
