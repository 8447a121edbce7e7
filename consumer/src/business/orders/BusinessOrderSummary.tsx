/*
 * Shows the facts of an order as one card: supplier, place of collection, an amount for each line,
 * the total and a badge for the payment. It keeps no state and changes nothing, so it follows the
 * order and the payment doubt that its parent passes in. While that doubt lasts, the payment
 * message is held back, because it may describe an earlier attempt.
 */
import { Badge, Card, Divider, formatMoneyText, IntoView, Stack, ThemedText } from '@marevo/ui';
import type { BusinessOrder } from '../../records/business/orders';
import { AmountRow } from '../../shared/AmountRow';

interface BusinessOrderSummaryProps {
  order: BusinessOrder;
  /** The answer of a payment was lost: what the order says of its payment may be wrong by now. */
  isPaymentUnclear: boolean;
}

/** What was bought from whom, where it is collected, and what it costs. */
export function BusinessOrderSummary({ order, isPaymentUnclear }: BusinessOrderSummaryProps) {
  const { destination, total, paid, payment } = order;
  // This matters only while paid is false: the badge tests paid first, so a confirmed payment wins
  // over the doubt.
  const unpaid = isPaymentUnclear ? 'Not confirmed' : 'Not paid';
  return (
    <Card>
      <Stack gap={3}>
        <Stack gap={1}>
          <ThemedText variant="subheading">{`${order.supplier} · ${order.number}`}</ThemedText>
          <ThemedText>{order.label}</ThemedText>
          {destination && (
            <ThemedText tone="muted">
              {`Collect from ${destination.label}${destination.address ? ` — ${destination.address}` : ''}`}
            </ThemedText>
          )}
        </Stack>
        <Divider />
        {order.lines.map((line) => (
          <AmountRow
            key={line.id}
            label={`${line.name} · ${line.quantity} ${line.unit}`}
            amount={formatMoneyText(line.total)}
          />
        ))}
        <Divider />
        {total ? <ThemedText variant="subheading">{`Total: ${formatMoneyText(total)}`}</ThemedText> : null}
        <IntoView on={paid ? 'paid' : 0}>
          <Badge tone={paid ? 'success' : 'neutral'}>{paid ? 'Payment confirmed' : unpaid}</Badge>
        </IntoView>
        {payment?.message && !isPaymentUnclear ? <ThemedText>{payment.message}</ThemedText> : null}
      </Stack>
    </Card>
  );
}
