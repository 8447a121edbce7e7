import { type BrowseNode, leaves } from './browseNode';

/** One block of tiles; one without a title has no heading. */
export interface BrowseSection {
  title?: string;
  nodes: BrowseNode[];
}

/** The tiles of a group: each of its branches under a heading, and the leaves between them together. */
export function categorySections(group: BrowseNode): BrowseSection[] {
  if (group.children.length === 0) return [{ nodes: [group] }];
  const sections: BrowseSection[] = [];
  for (const child of group.children) {
    const last = sections.at(-1);
    if (child.children.length > 0) sections.push({ title: child.name, nodes: leaves(child) });
    else if (last && !last.title) last.nodes.push(child);
    else sections.push({ nodes: [child] });
  }
  return sections;
}
