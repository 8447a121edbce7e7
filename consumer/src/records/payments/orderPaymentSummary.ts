/** Money from the server is decimal text in shillings, and goes back as it came. */
type MoneyString = string;

export interface PaymentAttempt {
  /** The user sees it as the payment reference. */
  attempt_id: string;
  /** "MTN", "AIRTEL" or "CARD". */
  provider: string;
  status: string;
  amount: MoneyString;
  created_at: string;
  resolved_at?: string | null;
  /** The mobile-money number that was asked to pay. */
  paying_number?: string | null;
  /** Somebody else paid, through a payment link. */
  paid_by_someone_else?: boolean;
  failure?: { message: string } | null;
}

/** Through it somebody else may pay the order, as long as its status is "OPEN". */
interface PaymentLink {
  payment_request_id: string;
  status: string;
  expires_at: string;
}

/** How far the payment of an order is, as the server reports it. */
export interface OrderPaymentSummary {
  order_id: string;
  paid: boolean;
  can_pay: boolean;
  can_change_method: boolean;
  status: string;
  /** "PAYMENT_PENDING": an earlier try still waits for the provider. "ORDER_NOT_PAYABLE": the order takes no payment. */
  blocked_reason?: string | null;
  /** What the next payment must come to. */
  amount_due: MoneyString;
  order_total: MoneyString;
  /** The mobile-money networks for this order. */
  providers?: string[] | null;
  /** For the user, shown as it is. */
  message: string;
  /** The first one explains the state of the payment. */
  attempts: PaymentAttempt[];
  payment_request?: PaymentLink | null;
}
