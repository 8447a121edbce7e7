import { categoryTree } from '../../samples/categories';

/** A category of the goods that are sold in bulk. */
export interface OfferCategory {
  id: string;
  name: string;
  /** The category whose picture it shows. */
  image_category_id: string;
  category_ids: string[];
  children: OfferCategory[];
}

const HEALTH = ((categoryTree('B2C', 'HEALTH') ?? []) as OfferCategory[]).flatMap((node) => node.category_ids);

export const isHealthCategory = (id: string): boolean => HEALTH.includes(id);

export const offerCategories = (presentation?: string) =>
  (presentation === 'HEALTH' ? categoryTree('B2C', 'HEALTH') : categoryTree('B2B', 'SHOP')) as OfferCategory[];

/** The way from a root down to the category. */
export function wayTo(id: string, nodes: OfferCategory[]): OfferCategory[] {
  for (const node of nodes) {
    if (node.id === id) return [node];
    const below = wayTo(id, node.children);
    if (below.length > 0) return [node, ...below];
  }
  return [];
}
