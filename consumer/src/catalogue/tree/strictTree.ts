import { isRecord } from '@marevo/ui/client';
import type { CatalogueNode, CatalogueTree } from '../../records/CatalogueTree';

// Some marketplaces sell by the ids in their categories. Their answer is taken whole or not at all.

/** A node with all that those marketplaces need. */
export interface StrictNode extends CatalogueNode {
  image_category_id: string;
  category_ids: string[];
}

const isText = (value: unknown): value is string => typeof value === 'string' && value.trim() !== '';

const isAddress = (value: unknown) => value === undefined || value === null || typeof value === 'string';

export const isStrictNode = (node: unknown): node is StrictNode =>
  isRecord(node) &&
  isText(node.id) &&
  isText(node.name) &&
  isText(node.image_category_id) &&
  Array.isArray(node.category_ids) &&
  node.category_ids.every(isText) &&
  Array.isArray(node.children) &&
  isAddress(node.image_url) &&
  isAddress(node.image_fallback_url);

/** Whether the node is a single category: it covers itself and nothing else. */
export const isStrictLeaf = (node: unknown): node is StrictNode =>
  isStrictNode(node) &&
  node.commercial_category_id === node.id &&
  node.category_ids.length === 1 &&
  node.category_ids[0] === node.id &&
  node.children.length === 0;

/** Whether the answer is the tree of this marketplace. Its categories are still to be checked. */
export const isShopTreeOf = (vertical: string, reply: unknown): reply is CatalogueTree =>
  isRecord(reply) &&
  reply.channel === 'B2C' &&
  reply.vertical === vertical &&
  (reply.partition_status === 'STAGED' || reply.partition_status === 'ACTIVE') &&
  Array.isArray(reply.categories);

export const hasRepeats = (ids: readonly string[]): boolean => new Set(ids).size !== ids.length;

/** Whether the group covers exactly its children, in any order. */
export const coversItsChildren = ({ category_ids, children }: StrictNode): boolean =>
  category_ids.length === children.length &&
  !hasRepeats(category_ids) &&
  children.every(({ id }) => category_ids.includes(id));
