import { typedAmount } from '../../../controls/inputs/typedAmount';
import { formatUgx } from '../../../format/formatUgx';
import { hundredths } from '../../../format/hundredths';
import { errorMessage } from '../../../network/errorMessage';
import { requireOnline } from '../../../network/requireOnline';
import { shortRequestKey } from '../../../writes/requestKey';
import { ViewStore } from '../../../writes/ViewStore';
import type { PayoutApi } from '../PayoutApi';
import type { PayoutSummary } from '../PayoutSummary';
import { readPayoutSummary } from '../readPayoutSummary';
import { mostBesideFee, payoutAmountProblem } from './payoutAmountProblem';
import { isRefused, type Notice, payoutIds, payoutNotice, payoutOf, type Withdrawal } from './withdrawal';

export interface WalletView {
  summary?: PayoutSummary;
  readFailed?: boolean;
  /** As typed; fixed while there is a withdrawal. */
  amount: string;
  withdrawal?: Withdrawal;
  /** What became of the last withdrawal. */
  result?: Notice;
}

/**
 * The money of one wallet, as the open card shows it. It belongs to the process and not to the card: a withdrawal
 * without a known outcome keeps its key and amount when the card closes, or the next one would pay the money again.
 * Everything else is forgotten with the card.
 */
export class PayoutWallet extends ViewStore<WalletView> {
  /** Calls are numbered as they start; an answer is dropped when a newer state is already known. */
  private started = 0;
  private newest = 0;

  constructor() {
    super({ amount: '' });
  }

  protected onHidden(): void {
    const { withdrawal } = this.view;
    this.view = { amount: withdrawal?.amount ?? '', withdrawal };
  }

  type(amount: string): void {
    if (!this.view.withdrawal) this.show({ amount });
  }

  async read(api: PayoutApi): Promise<void> {
    // The next card reads for itself. Until then somebody else may sign in, and the answer would be about their money.
    if (!this.isShown()) return;
    const number = ++this.started;
    this.show({ readFailed: false });
    try {
      this.take(number, readPayoutSummary(await api.get()));
    } catch {
      this.show({ readFailed: true });
    }
  }

  async choosePolicy(api: PayoutApi, option: string): Promise<void> {
    const number = ++this.started;
    const answer = await api.setPolicy?.(option);
    if (!this.take(number, readPayoutSummary(answer ?? null))) void this.read(api);
  }

  async withdraw(api: PayoutApi): Promise<void> {
    const { summary, amount, withdrawal: unconfirmed } = this.view;
    if (!summary || !mayWithdraw(this.view)) return;
    const withdrawal = unconfirmed ?? {
      amount: typedAmount(amount) ?? '',
      key: shortRequestKey('payout-'),
      earlier: payoutIds(summary),
      sending: true,
    };
    this.show({ withdrawal: { ...withdrawal, sending: true }, result: undefined });
    try {
      // A withdrawal that was sent before may always be sent again: the try shows whether the connection is back.
      if (!unconfirmed) requireOnline('withdraw money');
      const answer = readPayoutSummary(await api.request(withdrawal.amount, withdrawal.key));
      this.newest = ++this.started;
      this.show({ summary: answer, ...recorded(answer.payout) });
    } catch (error) {
      this.newest = ++this.started;
      const refused = isRefused(error, { triedBefore: Boolean(unconfirmed) });
      this.show(
        refused
          ? { withdrawal: undefined, result: { tone: 'alert', text: errorMessage(error) } }
          : { withdrawal: { ...withdrawal, sending: false } },
      );
      void this.read(api);
    }
  }

  /** Returns false if the summary is older than what is already known. */
  private take(number: number, summary: PayoutSummary): boolean {
    if (number < this.newest) return false;
    this.newest = number;
    const { withdrawal, result, summary: before } = this.view;
    const payout = withdrawal && !withdrawal.sending && payoutOf(withdrawal, summary);
    const today = before?.today.payout;
    // The success message of a request goes when its day is over. A warning stays.
    const isOver = result?.tone === 'success' && today && today.id !== summary.today.payout?.id;
    this.show({ summary, ...(isOver && { result: undefined }), ...(payout && recorded(payout)) });
    return true;
  }

  protected show(change: Partial<WalletView>): void {
    super.show({ ...change, ...(!this.isShown() && { summary: undefined, readFailed: false }) });
  }
}

const recorded = (payout: PayoutSummary['payout']) => ({
  withdrawal: undefined,
  amount: '',
  result: payoutNotice(payout),
});

/** A withdrawal without a known outcome may be sent again whatever its amount: only the server can settle it. */
export function mayWithdraw({ summary, amount, withdrawal }: WalletView): boolean {
  if (!summary?.canRequest || withdrawal?.sending) return false;
  return Boolean(withdrawal) || (amount.trim() !== '' && payoutAmountProblem(amount, summary) === null);
}

/** Why the withdrawal may not be sent, if neither the problem of the amount nor the server says so. */
export function withdrawalWaitsFor(
  { summary, amount, withdrawal }: WalletView,
  noAccount = 'Add a number for receiving money first.',
): string | undefined {
  if (!summary || summary.blocked) return undefined;
  const { canRequest, today, availableBalance, minimumPayout, payoutAccount } = summary;
  if (canRequest) {
    if (withdrawal || amount.trim()) return undefined;
    const most = mostBesideFee(summary);
    return `Enter how much you want to withdraw${most ? `, up to ${formatUgx(most)}` : ''}.`;
  }
  if (today.payout) return 'You have asked for money today. You can ask again tomorrow.';
  if (hundredths(availableBalance) < hundredths(minimumPayout)) {
    return `You can withdraw once you have ${formatUgx(minimumPayout)}.`;
  }
  return payoutAccount ? "You can't withdraw money right now." : noAccount;
}
