import { AnswerAlert, Button, Card, isOnline, Stack, ThemedText, useNetworkStatus } from '@marevo/ui';
import { hundredths } from '@marevo/ui/hundredths';
import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { confirmInstalmentCancellation, previewInstalmentCancellation } from '../../api/calls/instalments';
import type { InstalmentCancellationQuote } from '../../records/payments/instalmentRecords';
import { ClosingButton } from '../../shared/ClosingButton';
import { instalmentMoney } from './instalmentMoney';

interface CancelPurchaseProps {
  scope: string;
  purchaseId: string;
  /**
   * Called when the purchase must be read again. The caller shows the problem, as this box goes away with that read.
   */
  onChanged: (problem?: string) => void;
}

/** Cancels a purchase after a look at what the customer gets back. */
export function CancelPurchase({ scope, purchaseId, onChanged }: CancelPurchaseProps) {
  const { online } = useNetworkStatus();
  const { busy, run } = useOneAction();
  const [quote, setQuote] = useState<InstalmentCancellationQuote>();
  const [problem, setProblem] = useState<string>();

  const ask = async () => {
    if (!isOnline()) return;
    setProblem(undefined);
    try {
      setQuote(await previewInstalmentCancellation(scope, purchaseId));
    } catch {
      setProblem('Could not check your refund. Check your payment or contact Marevo Support.');
    }
  };
  const confirm = async ({ quoteHash }: InstalmentCancellationQuote) => {
    if (!isOnline()) return;
    let failure: string | undefined;
    try {
      await confirmInstalmentCancellation(scope, purchaseId, quoteHash);
    } catch {
      failure = 'Could not confirm cancellation. Check your purchase before trying again.';
    }
    setQuote(undefined);
    onChanged(failure);
  };

  if (!quote) {
    return (
      <>
        <Button variant="secondary" loading={busy} disabled={!online} onPress={() => void run('ask', ask)}>
          Cancel purchase
        </Button>
        {problem && <AnswerAlert tone="warning">{problem}</AnswerAlert>}
      </>
    );
  }
  return (
    <Card padding="sm">
      <Stack gap={3} evenButtons>
        <ThemedText variant="subheading" accessibilityLiveRegion="polite">
          Cancel this purchase?
        </ThemedText>
        <ThemedText>{`Money to return: ${instalmentMoney(quote.amount)}`}</ThemedText>
        {hundredths(quote.fee ?? 0) > 0 && (
          <ThemedText>{`Payment fees kept: ${instalmentMoney(quote.fee)}`}</ThemedText>
        )}
        {quote.pendingRefund && <ThemedText>An earlier refund is also being checked.</ThemedText>}
        <ThemedText>
          Money goes back to the original payment number or card. Marevo will show when it is returned.
        </ThemedText>
        <Button
          block
          size="lg"
          loading={busy}
          disabled={!online}
          onPress={() => void run('confirm', () => confirm(quote))}
        >
          Confirm cancellation
        </Button>
        <ClosingButton disabled={busy} onPress={() => setQuote(undefined)}>
          Keep purchase
        </ClosingButton>
      </Stack>
    </Card>
  );
}
