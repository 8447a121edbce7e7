import { type Payout, type Wallet, wallet, walletsIn } from '../../records/wallet';
import type { World } from '../../server/World';

/** What the owner, an account or a business, has earned so far. */
export function walletOf(world: World, owner: string): Wallet {
  const wallets = walletsIn(world);
  const found = wallets.get(owner) ?? wallet();
  wallets.set(owner, found);
  return found;
}

const PROCESSING_AFTER_MS = 10_000;
export const PAID_AFTER_MS = 60_000;

/** A payout goes its way by itself: paid a minute after the request. */
export function payoutStatus(world: World, { requestedAt, failureReason, isBeingChecked }: Payout) {
  if (failureReason) return 'FAILED';
  if (isBeingChecked) return 'RECONCILIATION_REQUIRED';
  const age = world.now() - Date.parse(requestedAt);
  if (age < PROCESSING_AFTER_MS) return 'SUBMITTED';
  return age < PAID_AFTER_MS ? 'PROCESSING' : 'SUCCESSFUL';
}

const taken = (payouts: Payout[]) => payouts.filter(({ failureReason }) => !failureReason);

export function available({ earned, payouts }: Wallet): number {
  return taken(payouts).reduce((left, { amount, fee }) => left - amount - fee, earned);
}

/** The sums that were paid out, and that are on their way. */
export function payoutTotals(world: World, { payouts }: Wallet): { paid: number; sending: number } {
  const sum = (paid: boolean) =>
    taken(payouts)
      .filter((one) => (payoutStatus(world, one) === 'SUCCESSFUL') === paid)
      .reduce((total, { amount }) => total + amount, 0);
  return { paid: sum(true), sending: sum(false) };
}
