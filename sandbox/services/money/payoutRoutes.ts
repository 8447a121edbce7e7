/*
 * Shows what a wallet holds and takes requests to withdraw from it. A request passes `obstacle`,
 * then the checks of its amount, and is then put into the wallet's payouts; balance, totals and
 * status are worked out from that list and the world's clock. The summary and the request ask the
 * same `obstacle`, so `canRequest` agrees with what a request would meet before its amount is
 * looked at.
 */
import { type Payout, payout, type Wallet } from '../../records/wallet';
import type { Call, SignedIn, SignedInRoutes } from '../../server/Family';
import { text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { ugx } from './ugx';
import { available, PAID_AFTER_MS, payoutStatus, payoutTotals, walletOf } from './wallet';

const MINIMUM = 5_000;
const FEE = 500;
const FREE_FROM = 50_000;
const DAILY_LIMIT = 5_000_000;

const DAY_MS = 24 * 60 * 60 * 1000;
const UGANDA_AHEAD_MS = 3 * 60 * 60 * 1000;
/**
 * Numbers the days so that they change at midnight in Uganda, which is 21:00 UTC. At 75,600,000
 * ms, 21:00 UTC on the first day, the sum is 86,400,000 and the day is 1; a millisecond earlier it
 * is still 0.
 */
const ugandaDay = (ms: number) => Math.floor((ms + UGANDA_AHEAD_MS) / DAY_MS);

function payoutView(world: World, one: Payout) {
  const { id, amount, rail, account, requestedAt, failureReason } = one;
  const status = payoutStatus(world, one);
  // Spreading `false` adds nothing, so both fields are absent until the payout has succeeded.
  const arrived = status === 'SUCCESSFUL' && {
    completedAt: new Date(Date.parse(requestedAt) + PAID_AFTER_MS).toISOString(),
    providerReference: `REF-${id.toUpperCase()}`,
  };
  return { id, amount: String(amount), rail, account, requestedAt, failureReason, status, ...arrived };
}

/**
 * Finds the first match, which is the latest request of the day because new ones go to the front.
 * That matters when a failed payout was followed by another.
 */
function todaysPayout(world: World, { payouts }: Wallet): Payout | undefined {
  const today = ugandaDay(world.now());
  return payouts.find(({ requestedAt }) => ugandaDay(Date.parse(requestedAt)) === today);
}

const NO_ACCOUNT = 'Add the number where you receive money first.';

/** Why nothing can be withdrawn now; undefined if something can. */
function obstacle(world: World, wallet: Wallet): string | undefined {
  const today = todaysPayout(world, wallet);
  if (wallet.blocked) return wallet.blocked;
  if (!wallet.accounts.some(({ isDefault }) => isDefault)) return NO_ACCOUNT;
  // A failed payout doesn't use up the day, just as `available` doesn't subtract it.
  if (today && !today.failureReason) return 'You have asked for a withdrawal today. The next one is possible tomorrow.';
}

/** What there is to withdraw, in words. The advice sends nobody to ask for a payout that they can't get now. */
export function aboutPayout(world: World, owner: string): { money: string; advice: string } {
  const wallet = walletOf(world, owner);
  const left = available(wallet);
  const tooLittle = left < MINIMUM && `The minimum withdrawal is ${ugx(MINIMUM)}.`;
  // An obstacle goes before a balance that is too small, since more money would not remove it.
  return { money: ugx(left), advice: obstacle(world, wallet) ?? (tooLittle || 'Open Money to ask for a payout.') };
}

function summary(world: World, wallet: Wallet) {
  const today = todaysPayout(world, wallet);
  const blocked = obstacle(world, wallet);
  const { paid, sending } = payoutTotals(world, wallet);
  const account = wallet.accounts.find(({ isDefault }) => isDefault);
  return {
    entity: wallet.entity,
    availableBalance: String(available(wallet)),
    minimumPayout: String(MINIMUM),
    withdrawalPolicy: {
      minimumWithdrawalAmount: String(MINIMUM),
      processingFee: String(FEE),
      feeFreeFrom: String(FREE_FROM),
    },
    mobileMoneyDailyLimit: String(DAILY_LIMIT),
    payoutAccount: account ? { label: labelOf(account), rail: railOf(account) } : null,
    today: { payout: today ? payoutView(world, today) : null },
    // A missing account gets no message: each app says for itself who adds one, and where.
    blocked: blocked && blocked !== NO_ACCOUNT ? { message: blocked } : null,
    canRequest: !blocked,
    heldBalance: '0',
    reservedForPayout: String(sending),
    paidTotal: String(paid),
    recovery: null,
    payoutPolicy: null,
    history: wallet.payouts.map((one) => payoutView(world, one)),
  };
}

type Account = Wallet['accounts'][number];
/**
 * A bank account has the rail BANK whatever its provider; a mobile one without a provider counts
 * as MTN.
 */
const railOf = ({ accountType, provider }: Account) => (accountType === 'BANK' ? 'BANK' : (provider ?? 'MTN'));
const labelOf = ({ msisdn, bankName, accountNumberMasked }: Account) =>
  msisdn ?? [bankName, accountNumberMasked].filter(Boolean).join(' ');

/**
 * All checks come before the first change, so a refused request leaves the wallet as it was.
 */
function requestPayout(world: World, wallet: Wallet, typed: string): Payout {
  const refused = obstacle(world, wallet);
  if (refused) throw new Refusal(409, refused);
  // Only plain digits count. An empty text, "5,000" or "-1" becomes 0 and is refused as below the
  // minimum.
  const amount = /^\d+$/.test(typed) ? Number(typed) : 0;
  const fee = amount < FREE_FROM ? FEE : 0;
  if (amount < MINIMUM) throw new Refusal(422, `The minimum withdrawal is ${ugx(MINIMUM)}.`);
  // The fee comes on top of the amount. With a balance of 50,000, a request for 49,800 needs
  // 50,300 and is refused, while 50,000 is free of the fee and passes.
  if (amount + fee > available(wallet)) throw new Refusal(422, 'Your balance does not cover this withdrawal.');
  if (amount > DAILY_LIMIT) throw new Refusal(422, `You can withdraw up to ${ugx(DAILY_LIMIT)} a day.`);
  const account = wallet.accounts.find(({ isDefault }) => isDefault);
  // `obstacle` has made sure that there is a default account. Its rail and label are written into
  // the payout, so a later change of account doesn't alter the history.
  const to = account && { rail: railOf(account), account: labelOf(account) };
  const requested = payout({ amount, fee, requestedAt: world.timeIn(0), ...to });
  // Newest first, as `todaysPayout` needs it.
  wallet.payouts.unshift(requested);
  return requested;
}

/** Withdrawals below any base path; `ownerOf` names the wallet. */
export function payoutRoutes(ownerOf: (call: Call, who: SignedIn) => string, path = 'payouts'): SignedInRoutes {
  return {
    [`GET /${path}`]: (call: Call, who: SignedIn) => summary(call.world, walletOf(call.world, ownerOf(call, who))),
    [`POST /${path}/request`]: (call: Call, who: SignedIn) => {
      const { world, body } = call;
      const wallet = walletOf(world, ownerOf(call, who));
      if (!text(body.idempotencyKey)) throw new Refusal(400, 'This request has no key.');
      const requested = requestPayout(world, wallet, text(body.amount));
      // The summary is made after the request, so its balance is already reduced.
      return { ...summary(world, wallet), payout: payoutView(world, requested) };
    },
  };
}
