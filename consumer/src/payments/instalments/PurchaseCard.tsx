/*
 * Draws one purchase as a card: its items, status, sums, progress and deadline, followed by the
 * actions that are open to it. purchaseRules decides which of the optional parts appear, so the
 * conditions stay in one place. Results travel up to the list: a checked payment asks for a new
 * read, and a cancellation first hands over its problem, if there was one. Moving to an order or
 * to help is left to the callbacks of PurchaseWays.
 */
import { Button, Card, countOf, formatDeadline, Stack, ThemedText } from '@marevo/ui';
import { PaidBar } from '@marevo/ui/PaidBar';
import { useState } from 'react';
import type { InstalmentPurchase } from '../../records/payments/instalmentRecords';
import { isRouteOpen } from '../../session/isRouteOpen';
import { CancelPurchase } from './CancelPurchase';
import { instalmentMoney } from './instalmentMoney';
import { instalmentProgress } from './instalmentProgress';
import { instalmentStatus } from './instalmentStatus';
import { PendingPayment } from './PendingPayment';
import type { PurchaseWays } from './PurchaseList';
import { purchaseRules } from './purchaseRules';
import { ReceiptHistory } from './ReceiptHistory';

interface PurchaseCardProps extends PurchaseWays {
  scope: string;
  purchase: InstalmentPurchase;
  /** Called when the list must be read again. */
  onChanged: () => void;
  /** Gets what went wrong with a cancellation, or nothing. */
  onCancelled: (problem?: string) => void;
}

/** One purchase: what it is, how much is paid, and what can be done about it. */
export function PurchaseCard({ scope, purchase, onChanged, onCancelled, onOrder, onHelp }: PurchaseCardProps) {
  const { id, state, stockProblem, total, paid, remaining, pendingPayment, orderId } = purchase;
  // This deadline is the one that purchaseRules lets through, not the raw field of the purchase. A
  // FULLY_PAID purchase may still carry a date, but none is shown for it.
  const { showsRemaining, deadline, canCancel } = purchaseRules(purchase);
  // Closed at first, so receipts are requested only once the customer opens them. The list takes
  // its cards down during a read, so the history is closed again afterwards.
  const [showsHistory, showHistory] = useState(false);
  return (
    <Card>
      <Stack gap={3} evenButtons>
        <PurchasedItems purchase={purchase} />
        <ThemedText>{instalmentStatus(state, stockProblem)}</ThemedText>
        <ThemedText>{`Total for items: ${instalmentMoney(total)}`}</ThemedText>
        <ThemedText variant="heading" accessibilityRole="text">{`Paid: ${instalmentMoney(paid)}`}</ThemedText>
        {showsRemaining && (
          <ThemedText variant="heading" accessibilityRole="text">
            {`Left to pay: ${instalmentMoney(remaining)}`}
          </ThemedText>
        )}
        <PaidBar percent={instalmentProgress(paid, total)} />
        {deadline && <ThemedText>{`Finish by ${formatDeadline(deadline)}`}</ThemedText>}
        {pendingPayment && (
          <PendingPayment scope={scope} purchase={purchase} payment={pendingPayment} onChecked={onChanged} />
        )}
        {orderId && (
          <Button variant="secondary" onPress={() => onOrder(orderId)}>
            See your order
          </Button>
        )}
        <Button variant="secondary" expanded={showsHistory} onPress={() => showHistory(!showsHistory)}>
          {showsHistory ? 'Hide payment history' : 'See payment history'}
        </Button>
        {showsHistory && <ReceiptHistory scope={scope} purchaseId={id} />}
        {canCancel && (
          <CancelPurchase
            scope={scope}
            purchaseId={id}
            onChanged={(problem) => {
              // The problem goes to the list first, because the list outlives this card, which
              // disappears during the read that onChanged starts. After a cancellation without a
              // problem this passes undefined, which clears an earlier message.
              onCancelled(problem);
              onChanged();
            }}
          />
        )}
        {isRouteOpen('Help') && (
          <Button variant="secondary" onPress={onHelp}>
            Get help
          </Button>
        )}
      </Stack>
    </Card>
  );
}

/** What was bought. The server may name only the first few items. */
function PurchasedItems({ purchase: { items, itemCount } }: { purchase: InstalmentPurchase }) {
  // Entries are counted here, not quantities: one named item and an itemCount of 3 leave 2, shown
  // as "And 2 more items". Nothing is shown at zero or below.
  const others = itemCount - items.length;
  return (
    <Stack gap={1}>
      {items.map(({ quantity, name }) => (
        <ThemedText key={name} variant="subheading" accessibilityRole="text">{`${quantity} × ${name}`}</ThemedText>
      ))}
      {others > 0 && <ThemedText>{`And ${countOf(others, 'more item')}`}</ThemedText>}
    </Stack>
  );
}
