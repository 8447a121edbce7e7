/** Makes one thing for each name and keeps it as long as the app runs, whoever signs in meanwhile. */
export function perRun<Thing, Name extends string = string>(
  make: (name: Name) => Thing,
  things = new Map<Name, Thing>(),
): (name: Name) => Thing {
  return (name) => {
    const thing = things.get(name) ?? make(name);
    things.set(name, thing);
    return thing;
  };
}
