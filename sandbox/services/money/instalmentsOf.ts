import { type InstalmentPurchase, instalmentPurchasesIn } from '../../records/instalmentPurchase';
import type { World } from '../../server/World';

/** What a customer pays bit by bit, as it stands now: the time to pay may have ended. */
export function instalmentsOf(world: World, customerId: string): InstalmentPurchase[] {
  const mine = instalmentPurchasesIn(world).filter((one) => one.customerId === customerId);
  for (const one of mine) {
    if (one.status === 'ACTIVE' && one.deadline && one.deadline <= world.timeIn(0)) one.status = 'GRACE_PERIOD';
  }
  return mine;
}
