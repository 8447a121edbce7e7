import type { CatalogueNode } from '../../records/CatalogueTree';

/** The types of parts that shops and people sell, each once. If both have a type, people's replaces the shops'. */
export const onceEach = (nodes: readonly CatalogueNode[]): CatalogueNode[] => [
  ...new Map(nodes.map((node) => [node.id, node])).values(),
];

/** What stands below a type, in either of the catalogues. */
export const typesBelow = (nodes: readonly CatalogueNode[], id: string): CatalogueNode[] =>
  onceEach(nodes.filter((node) => node.id === id).flatMap(({ children }) => children));
