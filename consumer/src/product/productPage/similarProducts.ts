/*
 * Builds the label and the Listings target for a buyer who wants to look beyond one product. A
 * medicine is searched for by its name, while other goods open their category in the marketplace
 * that fits their kind.
 */
import type { ScreenTarget } from '../../navigation/openScreen';
import type { ProductDetailRecord } from '../../records/goods/productDetail';
import type { ProductKind } from './productKind';

interface SimilarProducts {
  product: ProductDetailRecord['product'];
  kind: ProductKind;
  /** The marketplace that the page belongs to. */
  presentation?: string;
}

/** Where to look further when this product can't be had. */
export function similarProducts({ product, kind, presentation }: SimilarProducts): {
  label: string;
  target: ScreenTarget;
} {
  if (kind.isMedicine) {
    const params = { q: product.name, presentation: 'HEALTH' };
    return { label: 'Find this medicine', target: { route: 'Listings', params } };
  }
  // An empty subcategory falls back to the category, since || skips an empty string too.
  return {
    label: kind.isSparePart ? 'Find other spare parts' : 'See similar products',
    target: {
      route: 'Listings',
      params: {
        categoryId: product.subcategory_id || product.category_id,
        presentation: listingPresentation(kind, presentation),
      },
    },
  };
}

/**
 * The order matters when several flags are set: a spare part that is also health goods gives
 * MOTORS. The page's own presentation counts only if no flag is set and it is FARM.
 */
function listingPresentation({ isSparePart, isHealth, isBuildMaterial }: ProductKind, presentation?: string) {
  if (isSparePart) return 'MOTORS';
  if (isHealth) return 'HEALTH';
  if (isBuildMaterial) return 'BUILD';
  return presentation === 'FARM' ? 'FARM' : undefined;
}
