/**
 * Makes one thing for each name and keeps it as long as its owner lives. With the client of a signed-in user as the
 * owner, what they have not sent yet goes when somebody else signs in.
 */
export function perOwner<Owner extends object, Thing>(make: (owner: Owner, name: string) => Thing) {
  const owners = new WeakMap<Owner, Map<string, Thing>>();
  /** All that the owner has so far, by name. */
  const allOf = (owner: Owner): Map<string, Thing> => {
    const things = owners.get(owner) ?? new Map<string, Thing>();
    owners.set(owner, things);
    return things;
  };
  const oneOf = (owner: Owner, name: string): Thing => {
    const things = allOf(owner);
    const thing = things.get(name) ?? make(owner, name);
    things.set(name, thing);
    return thing;
  };
  return Object.assign(oneOf, { allOf });
}
