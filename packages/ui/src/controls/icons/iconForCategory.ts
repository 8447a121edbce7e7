import type { IconName } from './iconNames';

/** The first pattern that fits decides, so "Home & Kitchen" is a kitchen. */
const CATEGORY_ICONS: readonly (readonly [RegExp, IconName])[] = [
  [/restaurant|dish|meal/, 'restaurant'],
  [/general merchant/, 'store'],
  [/fashion|cloth|apparel|shoe|wear|dress/, 'category-fashion'],
  [/phone|electr|comput|tech|gadget|tv|audio/, 'category-electronics'],
  [/food|grocer|fruit|veg|drink|beverage|snack|fresh/, 'category-food'],
  [/kitchen|cook|utensil/, 'category-kitchen'],
  [/home|furnit|decor|living|garden/, 'category-home'],
  [/beaut|cosmet|hair|skin|personal/, 'category-beauty'],
  [/tool|hardware|build|diy/, 'category-tools'],
  [/baby|kid|child|toy/, 'category-baby'],
  [/sport|fitness|gym|outdoor/, 'category-sports'],
  [/book|station|school|office/, 'category-books'],
  [/health|pharm|medic|wellness/, 'category-health'],
  [/auto|car|motor|vehicle/, 'category-auto'],
  [/agro|agri|farm|vet|animal|pet\b/, 'category-agro'],
];

/**
 * An icon for a category that the server names in free text.
 * @public
 */
export function iconForCategory(category: string): IconName {
  const name = category.toLowerCase();
  return CATEGORY_ICONS.find(([pattern]) => pattern.test(name))?.[1] ?? 'tag';
}
