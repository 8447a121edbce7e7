import { AnswerAlert, Button, InlineAlert } from '@marevo/ui';
import { SECTION_TEXTS } from './sectionTexts';
import type { OrderPaymentState } from './useOrderPaymentPart';

/**
 * Asks the provider what became of a payment. People tap the button again and again while they wait, so it stands in
 * the head of the card: nothing that comes or goes there brings a way to pay under their finger.
 */
export function PaymentCheck({ payment }: { payment: OrderPaymentState }) {
  const { summary, readFailed, running, canCheck, isUnclear, waiting } = payment;
  // The money may be gone although the payment is said to have failed, or although nobody has tried from this phone.
  const mayBePaid = summary !== undefined && (summary.can_pay || summary.attempts.length > 0);
  if (!mayBePaid && !waiting && !isUnclear && !readFailed) return null;
  return (
    <Button
      size="sm"
      variant={isUnclear ? 'primary' : 'secondary'}
      loading={running === 'check'}
      disabled={!canCheck}
      onPress={() => void payment.check()}
    >
      Check payment
    </Button>
  );
}

/**
 * Stands right below "Check payment". It may push the ways to pay down: they take no taps while a payment is checked.
 */
export const CheckNotice = ({ payment: { checkNotice, isCheckAnswered } }: { payment: OrderPaymentState }) =>
  checkNotice && (
    <AnswerAlert tone="alert" comesLate={isCheckAnswered}>
      {checkNotice}
    </AnswerAlert>
  );

/** What else went wrong stands below the ways to pay, so that they stay in place. */
export function PaymentProblems({ payment: { notice, online, readProblem } }: { payment: OrderPaymentState }) {
  const problem = online ? readProblem : SECTION_TEXTS.notRead;
  return (
    <>
      {notice && <AnswerAlert tone="alert">{notice}</AnswerAlert>}
      {problem && <InlineAlert tone="warning">{problem}</InlineAlert>}
    </>
  );
}
