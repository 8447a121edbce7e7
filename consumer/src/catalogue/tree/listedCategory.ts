import type { StrictNode } from './strictTree';

/** A category in a built-in list: its id alone, if the name follows from that. */
export type ListedCategory = string | readonly [id: string, name: string];

export const listedId = (category: ListedCategory): string => (typeof category === 'string' ? category : category[0]);

export const listedName = (category: ListedCategory): string =>
  typeof category === 'string' ? nameFromId(category) : category[1];

/** "cement-sand--bricks-and-blocks" is called "Bricks & Blocks". */
const nameFromId = (id: string): string =>
  (id.split('--').at(-1) ?? id)
    .split('-')
    .map((word) => (word === 'and' ? '&' : word.charAt(0).toUpperCase() + word.slice(1)))
    .join(' ');

/** A category in which goods are sold, in the form in which the server sends it. */
export function leafNode(category: ListedCategory): StrictNode {
  const id = listedId(category);
  return {
    id,
    name: listedName(category),
    commercial_category_id: id,
    image_category_id: id,
    category_ids: [id],
    children: [],
  };
}
