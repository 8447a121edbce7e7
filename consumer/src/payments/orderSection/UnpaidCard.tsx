/*
 * Lays out an unpaid order's payment: the check at the top, then news and amount, the ways to pay,
 * and below them problems, the link and the history. The card itself keeps nothing that was opened
 * or typed: that comes in with `payment`, together with the locks and actions, while `summary`
 * says what the server allows. The parts share that one `payment`, so an action begun in one of
 * them can lock the others.
 */
import { Button, Card, formatUgx, IntoView, KeptLine, Row, Stack, TapShield, ThemedText, TOKENS } from '@marevo/ui';
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OrderPaymentSummary } from '../../records/payments/orderPaymentSummary';
import { PayingContext } from '../PayingContext';
import { UnpaidNews } from '../UnpaidNews';
import { usePayAt } from '../usePayAt';
import { AssistedWaysToPay } from './AssistedWaysToPay';
import { LinkForSomebody } from './LinkForSomebody';
import { OwnWaysToPay } from './OwnWaysToPay';
import { CheckNotice, PaymentCheck, PaymentProblems } from './PaymentCheck';
import { attemptLine } from './sectionTexts';
import type { OrderPaymentState } from './useOrderPaymentPart';

interface UnpaidCardProps {
  payment: OrderPaymentState;
  summary: OrderPaymentSummary;
  /** Lets the user pay in another way. Left out if no other payment may take the place of the one that waits. */
  onChange?: () => void;
}

/** The payment of an order that is not paid yet: its state, the ways to pay, and what was tried before. */
export function UnpaidCard({ payment, summary, onChange }: UnpaidCardProps) {
  const { assisted, waiting, cardWaiting } = payment;
  // All three must hold. If `can_pay` and `can_change_method` are true but a payment waits, the
  // ways to pay are left out and the text says that no new payment is due.
  const takesPayment = summary.can_pay && summary.can_change_method && !waiting;
  // Set by a provider above this card. It is drawn inside the block of the ways to pay, so it
  // shows only while they do.
  const { doubt } = useContext(PayingContext);
  // A hook has to run on each render, so the condition is handed in and not put around the call.
  const payAt = usePayAt(takesPayment);
  // The key of the TapShield joins the amount and the check notice, for example "95000 undefined".
  // When either changes, React drops the old shield and mounts a new one; with a fixed key the old
  // one would live on through the change.
  return (
    <Card>
      <Stack gap={3}>
        <View>
          <Row justify="space-between" wrap style={styles.head}>
            <ThemedText variant="heading">Payment</ThemedText>
            <PaymentCheck payment={payment} />
          </Row>
          <KeptLine small>{payment.checked}</KeptLine>
        </View>
        <CheckNotice payment={payment} />
        <UnpaidNews payment={payment} />
        {!payment.isOutdated && (
          <ThemedText tone="muted">
            {summary.can_change_method && !waiting
              ? `Amount to pay: ${formatUgx(summary.amount_due)}. No Marevo payment fee.`
              : 'No new payment is due now.'}
          </ThemedText>
        )}
        {!assisted && waiting && cardWaiting && (
          <Button
            block
            size="lg"
            variant="secondary"
            disabled={payment.locked}
            onPress={() => void payment.continueCard()}
          >
            Continue card payment
          </Button>
        )}
        {onChange && (
          <Button block variant="secondary" disabled={payment.locked} onPress={onChange}>
            Change how I pay
          </Button>
        )}
        {takesPayment && (
          <IntoView on={payAt} forPayment>
            <Stack gap={3}>
              {doubt}
              {assisted ? (
                <AssistedWaysToPay payment={payment} amount={summary.amount_due} />
              ) : (
                <OwnWaysToPay payment={payment} amount={summary.amount_due} />
              )}
              <TapShield key={`${summary.amount_due} ${payment.checkNotice}`} />
            </Stack>
          </IntoView>
        )}
        <PaymentProblems payment={payment} />
        <LinkForSomebody payment={payment} summary={summary} />
        {summary.attempts.length > 1 && <History payment={payment} attempts={summary.attempts} />}
      </Stack>
    </Card>
  );
}

interface HistoryProps extends Pick<OrderPaymentSummary, 'attempts'> {
  payment: OrderPaymentState;
}

/**
 * Used only from the second attempt on. A single attempt is not listed, even if `showsHistory` is
 * already true.
 */
function History({ payment: { showsHistory, toggleHistory }, attempts }: HistoryProps) {
  return (
    <>
      <Button block variant="secondary" expanded={showsHistory} onPress={toggleHistory}>
        {showsHistory ? 'Hide payment history' : 'Payment history'}
      </Button>
      {showsHistory && (
        <Stack gap={2}>
          <ThemedText variant="subheading" tone="muted">
            Payment attempts
          </ThemedText>
          {attempts.map((attempt) => (
            <ThemedText key={attempt.attempt_id} variant="bodySmall">
              {attemptLine(attempt)}
            </ThemedText>
          ))}
        </Stack>
      )}
    </>
  );
}

// As high as with its button, so that nothing moves when the button goes.
const styles = StyleSheet.create({ head: { minHeight: TOKENS.touchTarget } });
