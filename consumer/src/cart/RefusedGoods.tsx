import { IntoView } from '@marevo/ui';
import { useGoodsToReview } from './cartAvailability';
import { GoodsToReview } from './GoodsToReview';

/** Whoever comes back from a refused order looks for the reason, and the page may have been scrolled past it. */
export function RefusedGoods({ cartKey }: { cartKey: string }) {
  const goods = useGoodsToReview(cartKey);
  return (
    goods && (
      <IntoView>
        <GoodsToReview of={goods} />
      </IntoView>
    )
  );
}
