/** A confirmed payment of an order. */
export interface PaymentReceipt {
  /** Also asks for its PDF. */
  reference: string;
  currency: string;
  amount: string;
  date: string;
  /** The whole receipt as text. */
  text: string;
}
