/*
 * Rewrites filter labels so that they name the goods of the selected category. The category is
 * first turned into a wording, which is worked out once per call, and each definition's label is
 * then matched against it. Only labels change; keys and parameters stay as they were, so the draft
 * is unaffected.
 */
import type { BrowseSelection } from '../../api/calls/browse';
import { categoryWordingAncestry } from '../../catalogue/preview/categoryAncestry';
import type { FilterDefinition } from '../../records/discovery/filterDefinition';
import { CATEGORY_NOUNS, GARMENT_NOUNS, SANDALS, SHOE_CATEGORIES, WORDED_ATTRIBUTES } from './filterNouns';

interface Wording {
  selection: BrowseSelection;
  garment?: string;
  isShoe: boolean;
  /** What one of these goods is called, such as "Smartphone". */
  item?: string;
  /** The category in words. */
  subject: string;
}

function wordingOf(selection: BrowseSelection): Wording {
  const { category, title } = selection;
  const ancestry = categoryWordingAncestry(category);
  // True for the subcategories of shoes too, whereas `shoe` below needs the category itself to be
  // listed. Hence `isShoe` can be true without an `item`.
  const isShoe = ancestry.some(
    (id) => SHOE_CATEGORIES.includes(id) || id === SANDALS || /^(mens|womens|childrens)-shoes--/.test(id),
  );
  const isGarment =
    ancestry.includes('fashion-clothing') && !ancestry.includes('fashion-clothing--fabrics-and-tailoring-supplies');
  // The noun is looked up by the last part of the id: "a--b--c" is found under "c".
  const garment = isGarment ? GARMENT_NOUNS.get(category.split('--').at(-1) ?? '') : undefined;
  const shoe = SHOE_CATEGORIES.includes(category) ? 'Shoe' : undefined;
  // The garment's noun wins over the category's, and "Shoe" is the last resort.
  const item = garment ?? CATEGORY_NOUNS.get(category) ?? shoe;
  return { selection, garment, isShoe, item, subject: title.trim() || category };
}

/** For the middle of a phrase. Abbreviations, such as "RAM", stay. */
const lowerFirst = (text: string) => text.replace(/^\p{Lu}(?!\p{Lu})/u, (letter) => letter.toLowerCase());

function labelFor(definition: FilterDefinition, { selection, garment, isShoe, item, subject }: Wording): string {
  const { key, param = key, unit } = definition;
  const label = definition.label.trim();
  const attribute = label.toLowerCase();
  // Strips prefix and bound, so "attr.make" becomes "make" and "fact.model.min" becomes "model".
  const base = param.replace(/^(attr|fact)\./, '').replace(/\.(min|max)$/, '');

  // The order matters from here on: the first match wins, and the general wording comes last.
  if (key === 'price') return `${item ?? subject} price range${unit ? '' : ' (UGX)'}`;
  if (attribute === 'size' && item) return `${item} size`;
  if (attribute === 'material' && garment) return `${garment} fabric / material`;
  if (attribute === 'material' && isShoe && item) return `${item} material`;
  const isVehicle = selection.domain === 'ASSET' && selection.vertical === 'MOTORS';
  if (isVehicle && (base === 'make' || base === 'model')) return `${item ?? subject} ${base}`;
  if (!WORDED_ATTRIBUTES.has(attribute)) return label;
  // "Storage" becomes "Smartphone storage" with an item, and "Storage · Tablets" when only the
  // title "Tablets" is known.
  return item ? `${item} ${lowerFirst(label === 'Color' ? 'Colour' : label)}` : `${label} · ${subject}`;
}

/** The filters of a category with labels that name its goods: "Storage" becomes "Smartphone storage". */
export function categoryFilterWording(
  selection: BrowseSelection,
  definitions: readonly FilterDefinition[],
): FilterDefinition[] {
  const wording = wordingOf(selection);
  return definitions.map((definition) => {
    const label = labelFor(definition, wording);
    // An unchanged label keeps the same object; otherwise a copy is made, so the caller's
    // definitions are not altered.
    return label === definition.label ? definition : { ...definition, label };
  });
}
