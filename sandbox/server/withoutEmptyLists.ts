import { stateOf, type World } from './World';

/** Whether it writes null for an empty list. */
export const nullsIn = stateOf(() => ({ isWritten: false }));

/** Some servers leave out an empty list, and others write null for it. Left out, a whole answer and a row of a list stay. */
export function withoutEmptyLists(world: World, json: string): string {
  const { isWritten } = nullsIn(world);
  return JSON.stringify(JSON.parse(json), (name, value) => {
    if (!Array.isArray(value) || value.length > 0) return value;
    if (isWritten) return null;
    return /^\d*$/.test(name) ? value : undefined;
  });
}
