import { PARTS_ROOT } from '@marevo/ui/trade';
import type { SellingNode } from '../../records/selling/SellingNode';

/** The spare parts in the tree of all that people sell. */
export const personalPartsTree = (tree: readonly SellingNode[]): SellingNode[] =>
  (tree.find(({ id }) => id === PARTS_ROOT)?.children ?? []).filter(
    ({ listable, children }) => listable === true || children.length > 0,
  );

/** Whether a person may list things in this category, and no other category is below it. */
export const isListableLeaf = ({ listable, children }: SellingNode): boolean =>
  listable === true && children.length === 0;

/** The category with this id, if things can be listed in it. Undefined for a group, or if the tree lacks it. */
export const personalPartsLeaf = (tree: readonly SellingNode[], categoryId: string): SellingNode | undefined =>
  pathTo(tree, (node) => node.id === categoryId && isListableLeaf(node)).at(-1);

/** The categories from the top down to this one; empty when the tree lacks it. */
export const partsCategoryPath = (tree: readonly SellingNode[], categoryId: string): SellingNode[] =>
  pathTo(tree, ({ id }) => id === categoryId);

function pathTo(nodes: readonly SellingNode[], isIt: (node: SellingNode) => boolean): SellingNode[] {
  for (const node of nodes) {
    if (isIt(node)) return [node];
    const below = pathTo(node.children, isIt);
    if (below.length > 0) return [node, ...below];
  }
  return [];
}
