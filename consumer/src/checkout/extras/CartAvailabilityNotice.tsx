import { useGoodsToReview } from '../../cart/cartAvailability';
import { GoodsToReview } from '../../cart/GoodsToReview';

/** Warns of items that can't be bought any more as they lie in the cart. A new cart key reads again. */
export function CartAvailabilityNotice({ cartKey }: { cartKey: string }) {
  const goods = useGoodsToReview(cartKey);
  return goods && <GoodsToReview of={goods} />;
}
