import type { SellerMoney } from '../../records/SellerMoney';

/** What the amount that a shop receives is called. */
export function proceedsLabel(money: SellerMoney | null | undefined, historical = false): string {
  const isEstimated = money?.basis === 'ESTIMATED';
  if (money?.after_refunds !== undefined) {
    return money.after_refunds?.basis === 'ESTIMATED' ? 'Estimated proceeds after refunds' : 'Proceeds after refunds';
  }
  if (historical) return isEstimated ? 'Original proceeds (estimated)' : 'Original proceeds';
  return isEstimated ? 'Estimated you receive' : 'You receive';
}

/** States of customers' orders and of purchase orders after which nothing is earned any more. */
const HISTORICAL_STATES = [
  'MERCHANT_REJECTED',
  'CUSTOMER_CANCELLED',
  'CANCELLED',
  'RESOLVED_REFUND',
  'RETURNED_TO_MERCHANT',
  'DISPUTED',
  'HELD_FOR_INVESTIGATION',
  'RESOLVED_RELEASE',
  'COMPLETE',
  'PARTIALLY_FULFILLED',
  'SETTLEMENT_ELIGIBLE',
  'CUSTOMER_CONFIRMED',
  'MARKED_DELIVERED',
  'CUSTOMER_CONFIRMATION_PENDING',
  'CUSTOMER_COLLECTED',
  'REJECTED',
  'EXPIRED',
  'PAYMENT_EXPIRED',
  'ORDER_CANCELLED',
  'DELIVERED',
  'COMPLETED',
];

export const isHistoricalOrder = (state: string): boolean => HISTORICAL_STATES.includes(state);
