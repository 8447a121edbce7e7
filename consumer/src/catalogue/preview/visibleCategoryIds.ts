interface Rules<Item> {
  id: (item: Item) => string;
  parent: (item: Item) => string | null;
  /** Whether the item itself is wanted. */
  include: (item: Item) => boolean;
}

/** A preview shows no more levels than this. */
const LEVELS = 3;

/** The wanted items with all above them, wanted or not. What lies deeper, or leads to no topmost item, is left out. */
export function visibleCategoryIds<Item>(items: readonly Item[], { id, parent, include }: Rules<Item>): Set<string> {
  const parents = new Map(items.map((item) => [id(item), parent(item)]));
  const visible = new Set<string>();
  for (const item of items.filter(include)) {
    for (const above of wayUp(id(item), parents)) visible.add(above);
  }
  return visible;
}

function wayUp(start: string, parents: ReadonlyMap<string, string | null>): string[] {
  const way: string[] = [];
  let id: string | null | undefined = start;
  while (typeof id === 'string' && way.length < LEVELS) {
    way.push(id);
    id = parents.get(id);
  }
  // Not null: there is more above, or the parent is missing.
  return id === null ? way : [];
}
