import type { CatalogueNode } from '../../records/CatalogueTree';
import { TREE_FRESH_MS } from './treeQueries';

/** A category with the way to it. */
export interface CategoryPage {
  node: CatalogueNode;
  /** From the top down to the parent, each without its children. */
  breadcrumb: CatalogueNode[];
}

interface CachedTree {
  /** When the tree came, in milliseconds; 0 if none did. */
  storedAt: number;
  now: number;
  /** Offline, a tree of any age is better than none. */
  offline?: boolean;
}

/** The page of a category, cut out of a tree that is on the phone already. */
export function cachedCategoryPage(
  roots: readonly CatalogueNode[] | undefined,
  nodeId: string,
  { storedAt, now, offline = false }: CachedTree,
): CategoryPage | undefined {
  const age = now - storedAt;
  const isUsable = storedAt !== 0 && age >= 0 && (offline || age < TREE_FRESH_MS);
  return roots && isUsable ? findPage(roots, nodeId, []) : undefined;
}

function findPage(nodes: readonly CatalogueNode[], id: string, above: CatalogueNode[]): CategoryPage | undefined {
  for (const node of nodes) {
    if (node.id === id) return { node, breadcrumb: above };
    const page = findPage(node.children, id, [...above, { ...node, children: [] }]);
    if (page) return page;
  }
  return undefined;
}

/** From this level on a category shows its goods, whatever stands below it. */
const LISTINGS_LEVEL = 3;

/** Where a category on the page of its parent leads: to a page of its own, or to its goods. */
export const shopChildDestination = ({ level, children }: Pick<CatalogueNode, 'level' | 'children'>) =>
  typeof level === 'number' && level < LISTINGS_LEVEL && children.length > 0 ? 'Category' : 'Listings';
