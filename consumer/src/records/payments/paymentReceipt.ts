/** A confirmed payment of an order. */
export interface PaymentReceipt {
  /** Names its document too. */
  reference: string;
  currency: string;
  amount: string;
  date: string;
  /** The whole receipt as text. */
  text: string;
}
