import type { CatalogueNode } from '../../records/CatalogueTree';

/** The types of parts that shops and people sell. One that both have stands where the shops' does, as people's. */
export const onceEach = (nodes: readonly CatalogueNode[]): CatalogueNode[] => [
  ...new Map(nodes.map((node) => [node.id, node])).values(),
];

/** What stands below a type, in either of the catalogues. */
export const typesBelow = (nodes: readonly CatalogueNode[], id: string): CatalogueNode[] =>
  onceEach(nodes.filter((node) => node.id === id).flatMap(({ children }) => children));
