import { Button } from '../../../controls/buttons/Button';
import { InlineAlert } from '../../../controls/cards/InlineAlert';
import { AmountInput } from '../../../controls/inputs/AmountInput';
import { typedAmount } from '../../../controls/inputs/typedAmount';
import { KeptLine } from '../../../controls/text/KeptLine';
import { ThemedText } from '../../../controls/text/ThemedText';
import { formatUgx } from '../../../format/formatUgx';
import { AnswerAlert } from '../../../layout/AnswerAlert';
import { Stack } from '../../../layout/Stack';
import { useOneAction } from '../../../writes/useOneAction';
import { useIsAccountOnItsWay } from '../../accounts/useAccountList';
import type { PayoutSummary } from '../PayoutSummary';
import { mayWithdraw, type WalletView, withdrawalWaitsFor } from './PayoutWallet';
import { payoutAmountProblem } from './payoutAmountProblem';
import { restUntilTomorrow } from './restUntilTomorrow';
import { UNCONFIRMED } from './withdrawal';
import { withdrawalBreakdown } from './withdrawalBreakdown';

interface WithdrawalFormProps {
  view: WalletView;
  summary: PayoutSummary;
  /** As in `PayoutApi`. */
  accountsOf?: string;
  noAccount?: string;
  onType: (amount: string) => void;
  onWithdraw: () => void;
  onCheck: () => Promise<void>;
  testID: string;
}

/** Asks how much to withdraw, says what it costs, and tells what became of it. */
export function WithdrawalForm({
  view,
  summary,
  accountsOf,
  noAccount,
  onType,
  onWithdraw,
  onCheck,
  testID,
}: WithdrawalFormProps) {
  const { amount, withdrawal } = view;
  const digits = typedAmount(amount);
  const check = useOneAction();
  const isAccountOnItsWay = useIsAccountOnItsWay(accountsOf);
  const sending = withdrawal?.sending ?? false;
  const unconfirmed = withdrawal && !sending;
  // Only the server can judge an amount that was sent already.
  const problem = withdrawal ? null : payoutAmountProblem(amount, summary);
  const result = unconfirmed ? UNCONFIRMED : view.result;
  return (
    <Stack gap={3}>
      {summary.blocked ? (
        <InlineAlert tone="warning">{summary.blocked.message}</InlineAlert>
      ) : (
        <>
          <AmountInput
            id={`${testID}-amount`}
            label="How much? (UGX)"
            value={amount}
            onChange={onType}
            editable={!withdrawal}
            error={problem ?? undefined}
          />
          {digits && (
            <Breakdown amount={Number(digits)} rest={restUntilTomorrow(view)} summary={summary} testID={testID} />
          )}
        </>
      )}
      <Button
        size="lg"
        block
        loading={sending}
        disabled={!sending && (isAccountOnItsWay || !mayWithdraw(view))}
        waitsFor={withdrawalWaitsFor(view, noAccount)}
        onPress={onWithdraw}
        testID={`${testID}-submit`}
      >
        {digits && !problem ? `Withdraw ${formatUgx(digits)}` : 'Withdraw money'}
      </Button>
      {isAccountOnItsWay && (
        <ThemedText variant="bodySmall">Your new payout account is being saved. Then you can withdraw.</ThemedText>
      )}
      {unconfirmed && (
        <Button variant="secondary" block loading={check.busy} onPress={() => void check.run('check', onCheck)}>
          Check my money
        </Button>
      )}
      <ThemedText variant="caption" tone="muted">
        {withdrawalRules(summary)}
      </ThemedText>
      {result && <AnswerAlert tone={result.tone}>{result.text}</AnswerAlert>}
    </Stack>
  );
}

interface BreakdownProps {
  amount: number;
  /** As `restUntilTomorrow` answers it. */
  rest?: number;
  summary: PayoutSummary;
  testID: string;
}

function Breakdown({ amount, rest, summary, testID }: BreakdownProps) {
  const { processingFee, totalDeduction, netPayoutAmount } = withdrawalBreakdown(amount, summary.withdrawalPolicy);
  return (
    <Stack gap={1} testID={`${testID}-breakdown`}>
      <ThemedText variant="bodySmall" tone="muted">{`Withdrawal amount: ${formatUgx(amount)}`}</ThemedText>
      <ThemedText variant="bodySmall" tone="muted" testID={`${testID}-fee`}>
        {`Fee: ${processingFee === 0 ? 'FREE' : formatUgx(processingFee)}`}
      </ThemedText>
      <ThemedText variant="bodySmall" tone="muted">
        {`Total taken from your balance: ${formatUgx(totalDeduction)}`}
      </ThemedText>
      <ThemedText variant="bodySmall">{`You will receive: ${formatUgx(netPayoutAmount)}`}</ThemedText>
      <KeptLine small>{rest !== undefined && `Stays here until tomorrow: ${formatUgx(rest)}`}</KeptLine>
    </Stack>
  );
}

function withdrawalRules({ withdrawalPolicy, minimumPayout }: PayoutSummary): string {
  const oneADay = 'one withdrawal a day (Uganda time)';
  if (!withdrawalPolicy) return `Minimum ${formatUgx(minimumPayout)} · ${oneADay}`;
  const { minimumWithdrawalAmount, processingFee, feeFreeFrom } = withdrawalPolicy;
  const free = formatUgx(feeFreeFrom);
  const fee = `${formatUgx(processingFee)} Transaction Fee below ${free}, free from ${free}`;
  return `Minimum ${formatUgx(minimumWithdrawalAmount)} · ${fee} · ${oneADay}; a pending one uses the day`;
}
