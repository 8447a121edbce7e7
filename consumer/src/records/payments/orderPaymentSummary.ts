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
  /** True if somebody else paid, through a payment link. */
  paid_by_someone_else?: boolean;
  failure?: { message: string } | null;
}

/** A link through which somebody else can pay the order while its status is "OPEN". */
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
  /**
   * "PAYMENT_PENDING" if the provider has not decided on an earlier payment, "ORDER_NOT_PAYABLE" if the order can't be
   * paid.
   */
  blocked_reason?: string | null;
  /** The exact amount of the next payment. */
  amount_due: MoneyString;
  order_total: MoneyString;
  /** The mobile-money networks for this order. */
  providers?: string[] | null;
  /** A sentence for the user, shown as it is. */
  message: string;
  /** The first attempt explains the state of the payment. */
  attempts: PaymentAttempt[];
  payment_request?: PaymentLink | null;
}
