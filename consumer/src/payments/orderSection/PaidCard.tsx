/*
 * Draws an order's payment once it is paid: the total, a line of news and, on request, the
 * attempts to pay. Nothing is kept here. `payment` holds whether the history is open, in the same
 * flag that the unpaid card uses, so a history opened there is still open when this card takes its
 * place with the same `payment`.
 */
import { Card, formatDateTime, formatUgx, Stack, ThemedText, UnfoldButton } from '@marevo/ui';
import type { OrderPaymentSummary } from '../../records/payments/orderPaymentSummary';
import { PaymentNews } from '../PaymentNews';
import { pastAttemptLabel } from './sectionTexts';
import type { OrderPaymentState } from './useOrderPaymentPart';

interface PaidCardProps {
  payment: OrderPaymentState;
  summary: OrderPaymentSummary;
}

export function PaidCard({ payment, summary }: PaidCardProps) {
  const { showsHistory, toggleHistory } = payment;
  // An empty `attempts` leaves out the button and the list, even if `showsHistory` is true. One
  // attempt is enough here, while the unpaid card asks for two. An attempt without `resolved_at`
  // is dated by `created_at`, and only one that succeeded shows its id as a reference.
  const { order_total, attempts } = summary;
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="heading">Paid</ThemedText>
        <ThemedText variant="numeric">{formatUgx(order_total)}</ThemedText>
        <PaymentNews payment={payment} text="Marevo has confirmed this order's payment." />
        {attempts.length > 0 && (
          <UnfoldButton expanded={showsHistory} onPress={toggleHistory}>
            {showsHistory ? 'Hide payment history' : 'Payment history'}
          </UnfoldButton>
        )}
        {showsHistory &&
          attempts.map(({ attempt_id, amount, status, resolved_at, created_at }) => (
            <Stack key={attempt_id} gap={1}>
              <ThemedText variant="numeric">{`${formatUgx(amount)} · ${pastAttemptLabel(status)}`}</ThemedText>
              <ThemedText variant="bodySmall" tone="muted">
                {formatDateTime(resolved_at ?? created_at)}
              </ThemedText>
              {status === 'SUCCEEDED' && (
                <ThemedText variant="bodySmall" tone="muted" selectable>
                  {`Reference: ${attempt_id}`}
                </ThemedText>
              )}
            </Stack>
          ))}
      </Stack>
    </Card>
  );
}
