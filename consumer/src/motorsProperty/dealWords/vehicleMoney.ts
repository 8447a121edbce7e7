/*
 * Writes vehicle sums as text and decides what a seller is told of the proceeds. Amounts are read
 * as exact hundredths both for showing and for comparing, so "2500000" and "2500000.00" are the
 * same sum. The seller's message weighs the states of the deal against its recorded money moves,
 * and gives an amount only where the two agree.
 */
import { formatMoneyText } from '@marevo/ui';
import { exactHundredths, textOfHundredths } from '@marevo/ui/hundredths';
import type { AssetDealDetail } from '../../records/assets/AssetDeal';

// Agreed prices, fees and payouts of vehicles.

const centsOf = (amount: unknown) => exactHundredths(String(amount));

/** "UGX 12,500.50" */
export function vehicleMoneyAmount(currency: unknown, amount: unknown): string {
  const cents = centsOf(amount);
  if (cents === undefined || typeof currency !== 'string' || !/^[A-Z]{3}$/.test(currency)) return 'Amount unavailable';
  return formatMoneyText(textOfHundredths(cents), currency);
}

interface SellerMoney {
  label: string;
  amount?: string;
  /** Whether Marevo's fee can be shown beside the amount. */
  showFee: boolean;
}

/**
 * A refund counts from its request on, even if its outcome is unknown. A state outside this list,
 * such as FAILED, does not hold the seller's message back.
 */
const REFUND_STATES = ['REQUESTED', 'PROVIDER_SENT', 'UNKNOWN', 'SUCCEEDED'];
const STOPPED_SETTLEMENTS = ['DISPUTED', 'SUSPENDED', 'REFUNDED', 'REFUND_PENDING'];
const STOPPED_PAYMENTS = ['REFUNDED', 'REFUND_PENDING', 'PARTIALLY_REFUNDED', 'REVERSED'];

/** What the seller of a vehicle is told of the proceeds. Only one payout of exactly the agreed sum counts as sent. */
export function vehicleSellerMoney(deal: AssetDealDetail['deal'], currency: string, entitlement: unknown): SellerMoney {
  const { payment_state, settlement_state, dispute_open, closed_at, withdrawn_at } = deal;
  const moves = deal.moneyMoves ?? [];
  const payouts = moves.filter(({ purpose, state }) => purpose === 'SELLER_PAYOUT' && state === 'SUCCEEDED');
  // One sign is enough. A missing state becomes '', which is in neither list, so it raises no
  // problem by itself.
  const hasProblem =
    dispute_open ||
    moves.some(({ purpose, state }) => purpose === 'BUYER_REFUND' && REFUND_STATES.includes(state)) ||
    STOPPED_SETTLEMENTS.includes(settlement_state ?? '') ||
    STOPPED_PAYMENTS.includes(payment_state ?? '');
  const isPaidOut = settlement_state === 'PAYOUT_COMPLETED';

  const [payout] = payouts;
  // PAYOUT_COMPLETED without a successful payout move contradicts itself, so it rules out the
  // promise of money just as a closed or withdrawn sale does.
  if (!payout) {
    return hasProblem || isPaidOut || closed_at || withdrawn_at
      ? { label: 'Marevo is checking this sale or it has stopped', showFee: false }
      : {
          label: 'You will receive if the sale is completed',
          amount: vehicleMoneyAmount(currency, entitlement),
          showFee: true,
        };
  }
  // The entitlement must be readable before the sums are compared: two unreadable amounts would
  // both be undefined and so count as equal.
  const isExact =
    payouts.length === 1 &&
    Boolean(payout.completed_at) &&
    payout.currency === currency &&
    centsOf(entitlement) !== undefined &&
    centsOf(payout.amount) === centsOf(entitlement);
  // A payout of the right sum is not enough alone: the settlement, the payment and the absence of
  // problems must bear it out.
  return isExact && isPaidOut && payment_state === 'CAPTURED' && !hasProblem
    ? { label: 'Money sent to you', amount: vehicleMoneyAmount(currency, payout.amount), showFee: true }
    : { label: 'Marevo is checking your payment', showFee: false };
}
