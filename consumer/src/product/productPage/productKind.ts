import { PARTS_ROOT } from '@marevo/ui/trade';
import { isMotorPartsCategoryId } from '../../catalogue/preview/categoryAncestry';
import type { ProductDetailRecord } from '../../records/goods/productDetail';
import { buildNavigationEnabled } from '../../verticals/activeVerticals';

/** What the page must know about a product besides that it is sold. A product may be of more than one kind. */
export interface ProductKind {
  isSparePart: boolean;
  /** Sold by the item, each of which holds a certain amount. */
  isBuildMaterial: boolean;
  isHealth: boolean;
  isMedicine: boolean;
}

export function productKind({
  product,
  offer_details,
  health_detail,
  build_purchase,
}: ProductDetailRecord): ProductKind {
  const isSparePart =
    isMotorPartsCategoryId(product.subcategory_id) ||
    product.category_id === PARTS_ROOT ||
    Object.values(offer_details ?? {}).some((details) => details?.facts?.motors_compatibility != null);
  return {
    isSparePart,
    isBuildMaterial: !isSparePart && buildNavigationEnabled() && build_purchase != null,
    isHealth: health_detail != null,
    isMedicine: health_detail?.medicine === true,
  };
}
