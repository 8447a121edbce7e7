import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '../../controls/cards/Card';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { formatUgx } from '../../format/formatUgx';
import { LoadError } from '../../states/LoadError';
import { LoadingSkeleton } from '../../states/LoadingSkeleton';
import { BREAKPOINTS, TOKENS } from '../../theme/tokens';
import { AvailableMoney } from './AvailableMoney';
import { owes } from './owes';
import type { PayoutApi } from './PayoutApi';
import { PayoutFigures } from './PayoutFigures';
import { PayoutOptions } from './PayoutOptions';
import { OrderEarnings } from './tables/OrderEarnings';
import { PayoutHistory } from './tables/PayoutHistory';
import { RecoveryInvoices } from './tables/RecoveryInvoices';
import { usePayoutWallet } from './usePayoutWallet';
import { WithdrawalForm } from './withdrawal/WithdrawalForm';

interface RequestPayoutCardProps {
  api: PayoutApi;
  /** Leads to the caller's list of payout accounts. */
  onOpenAccounts?: () => void;
  testID?: string;
}

/** The money of one wallet: what can be withdrawn, what is held or owed, and what was paid. */
export function RequestPayoutCard({ api, onOpenAccounts, testID = 'request-payout' }: RequestPayoutCardProps) {
  const { wallet, view } = usePayoutWallet(api);
  const [width, setWidth] = useState(0);
  const { summary } = view;
  if (!summary) {
    if (!view.readFailed) return <LoadingSkeleton shape="cards" rows={3} label="Loading your payouts" />;
    const retry = () => wallet.read(api);
    return (
      <LoadError error={undefined} title="Could not load your payouts." onRetry={retry} testID={`${testID}-error`} />
    );
  }

  const { recovery, companyNote, payoutPolicy } = summary;
  const options = payoutPolicy?.options ?? [];
  const wide = width >= BREAKPOINTS.medium;
  return (
    <View
      testID={testID}
      onLayout={({ nativeEvent }) => setWidth(Math.floor(nativeEvent.layout.width))}
      style={styles.page}
    >
      <Card style={wide ? styles.columns : styles.column}>
        <View style={wide && styles.half}>
          <AvailableMoney summary={summary} wide={wide} onOpenAccounts={onOpenAccounts} testID={testID} />
        </View>
        <View style={wide && styles.half}>
          <WithdrawalForm
            view={view}
            summary={summary}
            accountsOf={api.accountsOf}
            noAccount={api.noAccount}
            onType={(amount) => wallet.type(amount)}
            onWithdraw={() => void wallet.withdraw(api)}
            onCheck={() => wallet.read(api)}
            testID={testID}
          />
        </View>
      </Card>
      {payoutPolicy && <PayoutFigures summary={summary} width={width} wide={wide} testID={`${testID}-breakdown`} />}
      {recovery && owes(recovery) && (
        <InlineAlert tone="alert" title={`You owe Marevo ${formatUgx(recovery.owed)}`}>
          {recovery.note}
        </InlineAlert>
      )}
      {companyNote && <InlineAlert tone="info">{companyNote}</InlineAlert>}
      {payoutPolicy && options.length === 0 && (
        <InlineAlert tone="info" title="Fixed payout hold">
          {payoutPolicy.note}
        </InlineAlert>
      )}
      {payoutPolicy && options.length > 0 && (
        <PayoutOptions
          policy={payoutPolicy}
          options={options}
          onSave={api.setPolicy && ((option) => wallet.choosePolicy(api, option))}
          testID={`${testID}-policy`}
        />
      )}
      {recovery && recovery.invoices.length > 0 && (
        <RecoveryInvoices recovery={recovery} wide={wide} testID={`${testID}-invoices`} />
      )}
      {payoutPolicy && <OrderEarnings statement={payoutPolicy.statement} wide={wide} testID={`${testID}-statement`} />}
      <PayoutHistory history={summary.history} wide={wide} testID={`${testID}-history`} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: TOKENS.space[5] },
  column: { gap: TOKENS.space[5] },
  columns: { flexDirection: 'row', gap: TOKENS.space[6] },
  half: { flex: 1, minWidth: 0 },
});
