/*
 * Brings the money from a seller's sales into their one wallet and sums up what is available,
 * held, on its way or still expected. Sales are credited when the wallet is asked for, not at the
 * time they fall due. So sellerWallet has to run before a balance is read, and both walletOwner
 * and earningsOf call it first.
 */
import { wallet as newWallet, walletsIn } from '../../records/wallet';
import { EARNED_BY_FRIENDS } from '../../samples/invitedFriends';
import type { Call, SignedIn } from '../../server/Family';
import type { World } from '../../server/World';
import { available, payoutStatus, payoutTotals, walletOf } from '../money/wallet';
import { whoShops } from '../shopping/customerRoutes';
import { handoverStatus, proceedsOf, type Sale, saleFee, salesOf, saleView, settlementOf } from './sales';
import { feesOwed } from './sellerReturns';

/** A customer's one wallet, with all that has become theirs by now. It begins with what invited friends have brought. */
export function sellerWallet(world: World, sellerId: string) {
  // Set only if missing, since a new wallet on each call would lose what was earned and paid out.
  if (!walletsIn(world).has(sellerId)) walletsIn(world).set(sellerId, newWallet({ earned: EARNED_BY_FRIENDS }));
  const wallet = walletOf(world, sellerId);
  for (const one of salesOf(world, sellerId)) {
    // The mark lets each sale count once. Without it, every look at the wallet would add the same
    // proceeds again.
    if (one.sale.isCredited || settlementOf(world, one) !== 'AVAILABLE_OR_PAID') continue;
    one.sale.isCredited = true;
    wallet.earned += proceedsOf(one);
  }
  return wallet;
}

/** Whose wallet a call is about. */
export function walletOwner({ world }: Call, who: SignedIn): string {
  const { customerId } = whoShops(world, who);
  // Called for its effect: the wallet exists and holds all due proceeds before the caller uses the
  // id.
  sellerWallet(world, customerId);
  return customerId;
}

const sum = (sales: Sale[]) => sales.reduce((total, one) => total + proceedsOf(one), 0).toFixed(2);

/** What the seller has sold, and the money that it brings. */
export function earningsOf(world: World, sellerId: string) {
  const wallet = sellerWallet(world, sellerId);
  const sales = salesOf(world, sellerId);
  const owed = feesOwed(world, sellerId);
  const expected = sales.filter((one) => settlementOf(world, one) === 'NOT_YET_EARNED');
  const { paid, sending } = payoutTotals(world, wallet);
  // Fees of payouts still under way. With one payout in progress at a fee of 500 and one
  // successful at 500, this gives 500.
  const feesOfSending = wallet.payouts
    .filter((one) => !['SUCCESSFUL', 'FAILED'].includes(payoutStatus(world, one)))
    .reduce((total, { fee }) => total + fee, 0);
  // A sale shows its fee only while its listing is among those owed, and 0 otherwise. The listings
  // are compared as objects, not by id.
  return {
    available_to_withdraw: available(wallet).toFixed(2),
    held: sum(sales.filter((one) => settlementOf(world, one) === 'PENDING')),
    account_payout_in_progress: sending.toFixed(2),
    account_payout_fees_reserved: feesOfSending.toFixed(2),
    account_paid_total: paid.toFixed(2),
    expected_before_collection: sum(expected),
    expected_pending_count: expected.length,
    sales: sales.map((one) => saleView(world, one, owed.includes(one.listing) ? saleFee(one.listing) : 0)),
  };
}

/**
 * Gives the number of sales whose hand-over is still open, not the sales themselves.
 */
export const toHandOver = (world: World, sellerId: string) =>
  salesOf(world, sellerId).filter((one) => handoverStatus(one) === 'OPEN').length;
