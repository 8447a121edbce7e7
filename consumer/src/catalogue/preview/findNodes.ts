import type { CatalogueChannel, CatalogueNode } from '../../records/CatalogueTree';
import { previewTree } from './previewTree';

/** The categories of the "Everyday shopping" tiles. */
export const EVERYDAY_IDS = [
  'grains-flour-cereals--rice',
  'sugar-tea-and-coffee--sugar',
  'dairy-eggs--milk',
  'dairy-eggs--eggs',
  'bakery--bread',
  'mobile-phones-accessories--smartphones',
] as const;

/** The categories with these ids, in the order of the ids. */
export function findNodes(tree: readonly CatalogueNode[], ids: readonly string[]): CatalogueNode[] {
  const found = new Map<string, CatalogueNode>();
  const look = (nodes: readonly CatalogueNode[]) => {
    for (const node of nodes) {
      if (ids.includes(node.id)) found.set(node.id, node);
      look(node.children);
    }
  };
  look(tree);
  return ids.flatMap((id) => found.get(id) ?? []);
}

/** The way from the top down to a category of the built-in list, both included. */
export const previewPath = (channel: CatalogueChannel, categoryId: string | null | undefined): CatalogueNode[] =>
  categoryId ? pathTo(categoryId, previewTree(channel)) : [];

function pathTo(id: string, nodes: readonly CatalogueNode[]): CatalogueNode[] {
  for (const node of nodes) {
    if (node.id === id) return [node];
    const below = pathTo(id, node.children);
    if (below.length > 0) return [node, ...below];
  }
  return [];
}
