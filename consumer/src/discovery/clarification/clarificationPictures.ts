import type { CatalogueNode } from '../../records/CatalogueTree';
import { keyOf } from './searchClarification';

/** The categories by their names. A name that several of them have tells nothing, and is left out. */
export function clarificationPictures(nodes: readonly CatalogueNode[]): Map<string, CatalogueNode> {
  const found = new Map<string, CatalogueNode>();
  const ambiguous = new Set<string>();
  const walk = (node: CatalogueNode) => {
    const key = keyOf(node.name);
    if (found.delete(key)) ambiguous.add(key);
    else if (!ambiguous.has(key)) found.set(key, node);
    for (const child of node.children) walk(child);
  };
  for (const node of nodes) walk(node);
  return found;
}
