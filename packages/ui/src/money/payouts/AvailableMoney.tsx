import { StyleSheet, View } from 'react-native';
import { Button } from '../../controls/buttons/Button';
import { Badge } from '../../controls/cards/Badge';
import { Icon } from '../../controls/icons/Icon';
import { FittingText } from '../../controls/text/FittingText';
import { ThemedText } from '../../controls/text/ThemedText';
import { formatUgx } from '../../format/formatUgx';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import { useTheme } from '../../theme/ThemeProvider';
import { isNumberOf } from '../isNumberOf';
import type { PayoutSummary } from './PayoutSummary';
import { PAYOUT_STATUS_BADGE, railLabel, statusBadge } from './payoutLabels';
import { withdrawalBreakdown } from './withdrawal/withdrawalBreakdown';

interface AvailableMoneyProps {
  summary: PayoutSummary;
  wide: boolean;
  onOpenAccounts?: () => void;
  testID: string;
}

/** The money that can be withdrawn, where it goes, and what was asked for today. */
export function AvailableMoney({ summary, wide, onOpenAccounts, testID }: AvailableMoneyProps) {
  const { textMuted } = useTheme();
  const { entity, availableBalance, payoutAccount, today } = summary;
  return (
    <Stack gap={3}>
      <View>
        <ThemedText variant="label" tone="muted">
          {entity === 'COMPANY' ? 'Company money available' : 'Money you can withdraw'}
        </ThemedText>
        <FittingText variant="display" accessibilityRole="text" testID={`${testID}-available`}>
          {formatUgx(availableBalance)}
        </FittingText>
      </View>
      <Row gap={2} align="flex-start">
        <Icon name="wallet" size={18} color={textMuted} />
        <ThemedText variant="bodySmall" testID={`${testID}-account`} style={styles.text}>
          {payoutAccount
            ? `Paid to ${payoutAccount.label} (${railLabel(payoutAccount.rail)})`
            : 'No number for receiving money yet'}
        </ThemedText>
      </Row>
      {onOpenAccounts && (
        <Button variant="secondary" size={wide ? 'sm' : 'md'} onPress={onOpenAccounts} testID={`${testID}-accounts`}>
          {payoutAccount ? 'Receiving number' : 'Add receiving number'}
        </Button>
      )}
      <Row gap={2} wrap testID={`${testID}-today`}>
        <Today payout={today.payout} to={isToOther(summary) ? today.payout?.account : undefined} fee={feeOf(summary)} />
      </Row>
      {today.payout?.failureReason && !isToOther(summary) ? (
        <ThemedText variant="bodySmall" tone="alert">
          {today.payout.failureReason}
        </ThemedText>
      ) : null}
    </Stack>
  );
}

/** Whether the user has chosen another number since today's request: what was wrong with the old one is over. */
function isToOther({ payoutAccount, today: { payout } }: PayoutSummary): boolean {
  if (!payoutAccount || !payout?.account) return false;
  return !isNumberOf(payout.account, payoutAccount.label) && !isNumberOf(payoutAccount.label, payout.account);
}

/** The fee of today's request. None if its money comes back, or may do so. */
function feeOf({ withdrawalPolicy, today: { payout } }: PayoutSummary): number {
  if (!payout || !['SUBMITTED', 'PROCESSING', 'SUCCESSFUL'].includes(payout.status)) return 0;
  return withdrawalBreakdown(Number(payout.amount), withdrawalPolicy).processingFee;
}

interface TodayProps extends Pick<PayoutSummary['today'], 'payout'> {
  /** The account that the money went to, if the card above names another one. */
  to?: string | null;
  fee: number;
}

function Today({ payout, to, fee }: TodayProps) {
  if (!payout) {
    return (
      <ThemedText variant="bodySmall" tone="muted">
        No payout requested today.
      </ThemedText>
    );
  }
  const { text, tone } = statusBadge(PAYOUT_STATUS_BADGE, payout.status);
  return (
    <>
      <ThemedText variant="bodySmall">{`Today's request: ${formatUgx(payout.amount)}${to ? ` to ${to}` : ''}`}</ThemedText>
      {fee > 0 && <ThemedText variant="bodySmall" tone="muted">{`Fee: ${formatUgx(fee)}`}</ThemedText>}
      <Badge tone={tone}>{text}</Badge>
    </>
  );
}

const styles = StyleSheet.create({ text: { flexShrink: 1 } });
