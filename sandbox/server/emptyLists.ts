import { stateOf, type World } from './World';

/** How a world writes an empty list: "null", "[]", or not at all. */
export const emptyListsIn = stateOf<{ as?: string }>(() => ({}));

/** Some servers leave out an empty list, and others write null for it. Left out, a whole answer and a row of a list stay. */
export function withoutEmptyLists(world: World, json: string): string {
  const { as } = emptyListsIn(world);
  if (as === '[]') return json;
  return JSON.stringify(JSON.parse(json), (name, value) => {
    if (!Array.isArray(value) || value.length > 0) return value;
    if (as === 'null') return null;
    return /^\d*$/.test(name) ? value : undefined;
  });
}
