/** An amount in UGX as decimal text. */
type MoneyString = string;

export interface PayoutRequest {
  id: string;
  amount: MoneyString;
  rail?: string | null;
  account?: string | null;
  requestedAt?: string | null;
  completedAt?: string | null;
  providerReference?: string | null;
  failureReason?: string | null;
  status: string;
}

export interface WithdrawalPolicy {
  minimumWithdrawalAmount: MoneyString;
  processingFee: MoneyString;
  /** The smallest amount without a fee. */
  feeFreeFrom: MoneyString;
}

export interface RecoveryInvoice {
  invoiceId: string;
  invoiceNumber: string;
  reason: string;
  orderRef: string;
  amount: MoneyString;
  outstanding: MoneyString;
  /** "OPEN" or "SETTLED". */
  status: string;
  overdue: boolean;
  dueAt?: string | null;
  settledAt?: string | null;
}

/** Money owed to Marevo. */
export interface Recovery {
  owed: MoneyString;
  note: string;
  invoices: RecoveryInvoice[];
}

export interface PayoutOption {
  code: string;
  title: string;
  description: string;
}

/** What one delivered order earned, and when it can be withdrawn. */
export interface OrderEarning {
  orderRef: string;
  deliveredAt: string;
  earning: MoneyString;
  payableAtDelivery: MoneyString;
  held: MoneyString;
  releaseAt?: string | null;
  releasedAt?: string | null;
  /** Parts of the held money; one without a date waits until equipment is accepted. */
  allocations?: { remaining: MoneyString; releaseAt?: string | null }[] | null;
  usedForRefund?: MoneyString | null;
  status: string;
}

export interface PayoutPolicy {
  /** The code of the option in force. */
  current?: string | null;
  options?: PayoutOption[] | null;
  editable: boolean;
  note: string;
  nextReleaseAt?: string | null;
  statement: OrderEarning[];
}

/** The money of one wallet, and what may be done with it. */
export interface PayoutSummary {
  /** "COMPANY" when the money belongs to a company. */
  entity?: string | null;
  availableBalance: MoneyString;
  minimumPayout: MoneyString;
  /** Absent when no fee applies. */
  withdrawalPolicy?: WithdrawalPolicy | null;
  /** The most for one request, whatever way it is paid. */
  mobileMoneyDailyLimit: MoneyString;
  mobileMoneyLimitMessage?: string | null;
  payoutAccount?: { label: string; rail: string } | null;
  today: { payout: PayoutRequest | null };
  blocked?: { message: string } | null;
  canRequest: boolean;
  heldBalance?: MoneyString | null;
  reservedForPayout?: MoneyString | null;
  paidTotal?: MoneyString | null;
  recovery?: Recovery | null;
  companyNote?: string | null;
  payoutPolicy?: PayoutPolicy | null;
  history: PayoutRequest[];
  /** The payout that was just made; only in the answer to a withdrawal. */
  payout?: PayoutRequest | null;
}
