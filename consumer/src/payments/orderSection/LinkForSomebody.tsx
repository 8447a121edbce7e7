import { Button, formatDeadline, IntoView, Row, Stack, ThemedText } from '@marevo/ui';
import type { OrderPaymentSummary } from '../../records/payments/orderPaymentSummary';
import type { OrderPaymentState } from './useOrderPaymentPart';

interface LinkForSomebodyProps {
  payment: OrderPaymentState;
  summary: OrderPaymentSummary;
}

/** The open link through which somebody else may pay. Only the page that made it knows its address. */
export function LinkForSomebody({ payment, summary }: LinkForSomebodyProps) {
  const { assisted, linkAddress, shareLink, dropLink, locked } = payment;
  const link = summary.payment_request;
  if (link?.status !== 'OPEN') return null;
  const cancel = (
    <Button variant="secondary" disabled={locked} onPress={dropLink}>
      Cancel link
    </Button>
  );
  if (!linkAddress || !summary.can_change_method) {
    return (
      <>
        <ThemedText tone="muted">
          {`A payment link is waiting to be paid. It ends ${formatDeadline(link.expires_at)}.`}
          {!assisted && ' Ask again to get a new link; the old one stops working.'}
        </ThemedText>
        {cancel}
      </>
    );
  }
  return (
    <IntoView key={linkAddress}>
      <Stack gap={3}>
        <ThemedText>
          Send this link to the person who will pay. They see only the amount and pay with their own mobile money. Never
          share your PIN or password.
        </ThemedText>
        <ThemedText selectable>{linkAddress}</ThemedText>
        <Row evenButtons>
          {/* Pale while a payment of one's own may go through: urged to share the link, two people would pay. */}
          <Button
            icon="send"
            variant={payment.waiting || payment.isUnclear ? 'secondary' : 'primary'}
            onPress={shareLink}
          >
            Share link
          </Button>
          {cancel}
        </Row>
      </Stack>
    </IntoView>
  );
}
