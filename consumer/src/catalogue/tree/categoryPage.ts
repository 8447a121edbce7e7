import type { CatalogueNode } from '../../records/CatalogueTree';

/** A category with the way to it. */
export interface CategoryPage {
  node: CatalogueNode;
  /** From the top down to the parent, each without its children. */
  breadcrumb: CatalogueNode[];
}

/** The page of a category, cut out of a tree of any age: an old one is better than none until it is read again. */
export const cachedCategoryPage = (roots: readonly CatalogueNode[] | undefined, nodeId: string) =>
  roots && findPage(roots, nodeId, []);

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
