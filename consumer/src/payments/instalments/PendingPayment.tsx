/*
 * Warns of an instalment payment that is not settled and offers up to two actions: going on to the
 * card page, and having the server check the payment. Both run through one useOneAction, whose
 * busy flag disables the two buttons together, and both need a connection. A check that succeeds
 * tells the parent through onChecked, which then reads the purchases again. Opening the card page
 * reports nothing upwards, so the purchase stays as it was last read.
 */
import { AnswerAlert, Button, InlineAlert, openCardCheckout, useNetworkStatus } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { checkInstalmentPayment, resumeInstalmentCard } from '../../api/calls/instalments';
import type { InstalmentPurchase, PendingInstalmentPayment } from '../../records/payments/instalmentRecords';
import { instalmentMoney } from './instalmentMoney';
import { pendingPaymentText, purchaseRules } from './purchaseRules';

interface PendingPaymentProps {
  scope: string;
  purchase: InstalmentPurchase;
  payment: PendingInstalmentPayment;
  onChecked: () => void;
}

/** A payment that has begun and is not settled. */
export function PendingPayment({ scope, purchase, payment, onChecked }: PendingPaymentProps) {
  const { online } = useNetworkStatus();
  const { running, busy, run } = useOneAction();
  const [problem, setProblem] = useState<string>();

  const openCard = async () => {
    setProblem(undefined);
    try {
      const page = await resumeInstalmentCard(scope, purchase.id);
      // The answer may hold no page, hence the optional chain. A false result means that no card
      // page was opened, which is told apart from the exception caught below.
      const isOpen = await openCardCheckout(page?.checkout_url);
      if (!isOpen) setProblem('Card page unavailable. Check your payment.');
    } catch {
      setProblem('Could not open card page.');
    }
  };
  const check = async () => {
    setProblem(undefined);
    try {
      await checkInstalmentPayment(scope, purchase.id);
    } catch {
      setProblem('Could not check payment. Do not pay again.');
      // Without this return, onChecked would start a new read of the list, which takes this card
      // off the screen and the warning with it.
      return;
    }
    onChecked();
  };

  return (
    <>
      <InlineAlert tone="warning">
        {`${instalmentMoney(payment.amount)} · ${pendingPaymentText(payment)}. Check payment history before paying again.`}
      </InlineAlert>
      {payment.canContinueCard && (
        <Button
          block
          size="lg"
          loading={running === 'card'}
          disabled={busy || !online}
          onPress={() => void run('card', openCard)}
        >
          Continue card payment
        </Button>
      )}
      {purchaseRules(purchase).canCheckPayment && (
        <Button
          block
          variant="secondary"
          loading={running === 'check'}
          disabled={busy || !online}
          onPress={() => void run('check', check)}
        >
          Check this payment
        </Button>
      )}
      {problem && <AnswerAlert tone="warning">{problem}</AnswerAlert>}
    </>
  );
}
