import { stateOf, type World } from './World';

/** How a world writes an empty list: "null", "[]", or not at all. */
export const emptyListsIn = stateOf<{ as?: string }>(() => ({}));

/**
 * Leaves empty lists out of an answer or writes null for them, as some servers do. A whole answer and a row of a list
 * are never left out.
 */
export function withoutEmptyLists(world: World, json: string): string {
  const { as } = emptyListsIn(world);
  if (as === '[]') return json;
  return JSON.stringify(JSON.parse(json), (name, value) => {
    if (!Array.isArray(value) || value.length > 0) return value;
    if (as === 'null') return null;
    return /^\d*$/.test(name) ? value : undefined;
  });
}
