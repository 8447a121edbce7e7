/*
 * Lists the successful attempts of an order behind a button, closed at first. Pending and failed
 * attempts are left out, and without a successful one nothing is rendered, not even the button.
 */
import { Button, formatDateTime, formatUgx, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import type { PaymentAttempt } from '../../records/payments/orderPaymentSummary';
import { paidBy } from './orderCardTexts';

/** How an order was paid, on request. */
export function PaymentRecord({ attempts }: { attempts: PaymentAttempt[] }) {
  const [isOpen, setOpen] = useState(false);
  const succeeded = attempts.filter(({ status }) => status === 'SUCCEEDED');
  // Must stay below useState: hooks have to run in the same order on each render, and the attempts
  // may gain a success later.
  if (succeeded.length === 0) return null;
  // An attempt without resolved_at is dated by its created_at.
  return (
    <Stack gap={3}>
      <Button block variant="secondary" expanded={isOpen} onPress={() => setOpen(!isOpen)}>
        {isOpen ? 'Hide payment record' : 'See payment record'}
      </Button>
      {isOpen &&
        succeeded.map(({ attempt_id, amount, provider, resolved_at, created_at }) => (
          <Stack key={attempt_id} gap={1}>
            <ThemedText variant="numeric">{`${formatUgx(amount)} · Paid`}</ThemedText>
            <ThemedText>{paidBy(provider)}</ThemedText>
            <ThemedText variant="bodySmall" tone="muted" selectable>
              {`Reference: ${attempt_id}`}
            </ThemedText>
            <ThemedText variant="bodySmall" tone="muted">
              {formatDateTime(resolved_at ?? created_at)}
            </ThemedText>
          </Stack>
        ))}
    </Stack>
  );
}
