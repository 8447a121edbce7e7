import type { MoneyString } from './MoneyString';

/** What an order is worth to the shop that sells it. */
export interface SellerMoney {
  order_value: MoneyString;
  commission: MoneyString;
  you_receive: MoneyString;
  /** Estimated figures may still change. */
  basis: 'LOCKED' | 'ESTIMATED';
  /** The amounts after refunds: absent if there were none, null while they can't be verified. */
  after_refunds?: SellerMoney | null;
}
