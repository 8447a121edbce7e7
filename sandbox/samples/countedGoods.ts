import { type CountedLine, goodsReceiptsIn } from '../records/goodsReceipt';
import { idOf, numberFrom } from '../records/idOf';
import type { WholesaleOrder } from '../records/wholesaleOrder';
import type { World } from '../server/World';

type Counts = Partial<Pick<CountedLine, 'damaged' | 'rejected' | 'missing'>>;

/** Adds the buyer's count of a delivered order with a single line. What isn't damaged, rejected or missing was good. */
export function addCount(
  world: World,
  order: WholesaleOrder,
  { damaged = 0, rejected = 0, missing = 0 }: Counts,
): void {
  // A new id would change the ids of all later samples.
  const id = idOf(`receipt of ${order.id}`);
  const lines = order.lines.map(({ id: lineId, quantity }) => ({
    id: `${id}-line-1`,
    lineId,
    accepted: quantity - damaged - rejected - missing,
    ...{ damaged, rejected, missing },
    excess: 0,
    postedAt: null,
  }));
  goodsReceiptsIn(world).push({
    id,
    number: `GR-${numberFrom(id)}`,
    key: id,
    orderId: order.id,
    at: world.timeIn(-3 * 24 * 3600),
    lines,
  });
  order.receiptStatus = 'FULLY_RECEIVED';
}
