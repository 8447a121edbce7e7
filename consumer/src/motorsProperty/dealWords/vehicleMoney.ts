import { formatMoneyText } from '@marevo/ui';
import type { AssetDealDetail } from '../../records/assets/AssetDeal';

// Agreed prices, fees and payouts of vehicles. They are compared and written digit by digit, never as numbers.

/** "0012500.5" is 12500.50. Anything but a plain sum is none. */
function normalSum(amount: unknown): string | undefined {
  const [, whole, decimals = ''] = /^0*(\d+)(?:\.(\d{1,2}))?$/.exec(String(amount ?? '')) ?? [];
  return whole && `${whole}.${decimals.padEnd(2, '0')}`;
}

/** "UGX 12,500.50" */
export function vehicleMoneyAmount(currency: unknown, amount: unknown): string {
  const sum = normalSum(amount);
  if (!sum || typeof currency !== 'string' || !/^[A-Z]{3}$/.test(currency)) return 'Amount unavailable';
  return formatMoneyText(sum, currency);
}

interface SellerMoney {
  label: string;
  amount?: string;
  /** Marevo's fee can be shown beside it. */
  showFee: boolean;
}

const REFUND_STATES = ['REQUESTED', 'PROVIDER_SENT', 'UNKNOWN', 'SUCCEEDED'];
const STOPPED_SETTLEMENTS = ['DISPUTED', 'SUSPENDED', 'REFUNDED', 'REFUND_PENDING'];
const STOPPED_PAYMENTS = ['REFUNDED', 'REFUND_PENDING', 'PARTIALLY_REFUNDED', 'REVERSED'];

/** What the seller of a vehicle is told of the proceeds. Only one payout of exactly the agreed sum counts as sent. */
export function vehicleSellerMoney(deal: AssetDealDetail['deal'], currency: string, entitlement: unknown): SellerMoney {
  const { payment_state, settlement_state, dispute_open, closed_at, withdrawn_at } = deal;
  const moves = deal.moneyMoves ?? [];
  const payouts = moves.filter(({ purpose, state }) => purpose === 'SELLER_PAYOUT' && state === 'SUCCEEDED');
  const hasProblem =
    dispute_open ||
    moves.some(({ purpose, state }) => purpose === 'BUYER_REFUND' && REFUND_STATES.includes(state)) ||
    STOPPED_SETTLEMENTS.includes(settlement_state ?? '') ||
    STOPPED_PAYMENTS.includes(payment_state ?? '');
  const isPaidOut = settlement_state === 'PAYOUT_COMPLETED';

  const [payout] = payouts;
  if (!payout) {
    return hasProblem || isPaidOut || closed_at || withdrawn_at
      ? { label: 'Marevo is checking this sale or it has stopped', showFee: false }
      : {
          label: 'You will receive if the sale is completed',
          amount: vehicleMoneyAmount(currency, entitlement),
          showFee: true,
        };
  }
  const isExact =
    payouts.length === 1 &&
    Boolean(payout.completed_at) &&
    payout.currency === currency &&
    normalSum(entitlement) !== undefined &&
    normalSum(payout.amount) === normalSum(entitlement);
  return isExact && isPaidOut && payment_state === 'CAPTURED' && !hasProblem
    ? { label: 'Money sent to you', amount: vehicleMoneyAmount(currency, payout.amount), showFee: true }
    : { label: 'Marevo is checking your payment', showFee: false };
}
