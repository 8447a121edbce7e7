/** What a search over a tree reads of its categories. */
export interface SearchedCategory<Node> {
  id: string;
  name: string;
  children?: readonly Node[];
  image_url?: string | null;
  image_fallback_url?: string | null;
}

export interface CategoryHit<Node> {
  node: Node;
  /** From the root down to the parent. */
  ancestors: Node[];
}

const LEAST_LETTERS = 2;

/**
 * The categories at any depth whose name holds the text, each before those below it. Undefined while the text is too
 * short.
 */
export function categoryHits<Node extends SearchedCategory<Node>>(
  roots: readonly Node[],
  typed: string,
): CategoryHit<Node>[] | undefined {
  const text = typed.trim().toLocaleLowerCase();
  if (text.length < LEAST_LETTERS) return undefined;
  const hits: CategoryHit<Node>[] = [];
  const look = (nodes: readonly Node[], ancestors: Node[]) => {
    for (const node of nodes) {
      if (node.name.toLocaleLowerCase().includes(text)) hits.push({ node, ancestors });
      look(node.children ?? [], [...ancestors, node]);
    }
  };
  look(roots, []);
  return hits;
}
