/*
 * Offers to accept or reject an order and hides itself behind a short note once an answer is
 * saved. It shows one of four views: the buttons, the question before a rejection, the question
 * before a paid acceptance, or "Saved." Local state picks the view, while the failure text belongs
 * to the caller and is cleared through `forgetFailure`. All actions share one runner, so a running
 * check or answer locks the other buttons.
 */
import { AnswerAlert, Button, errorMessage, Question, Stack } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';

/** Returns whether the answer was saved. The reason for a failure comes back as `failure`. */
type Answer = () => Promise<boolean>;

interface RapidOrderDecisionProps {
  accept?: Answer;
  /** A second way of accepting, which costs money: the question names it first. */
  alternativeAccept?: { label: string; question: { title: string; text: string; yes: string }; action: Answer };
  /**
   * Without `accept` and `reject` nothing is drawn, even if `alternativeAccept` is given.
   */
  reject?: Answer;
  /** Checks whether the order can still be rejected, before the user can confirm it. */
  checkReject?: () => Promise<{ eligible: boolean; reason?: string | null }>;
  /** Why the last answer failed, also if it was to an earlier version of the order. */
  failure?: string;
  forgetFailure: () => void;
  disabled?: boolean;
  /** Ends the names by which tests find the buttons. */
  testPrefix?: string;
  acceptLabel?: string;
  rejectLabel?: string;
  confirmTitle?: string;
  confirmBody?: string;
}

/** Accepts an order or rejects it, once. Draw it anew for each version of the order. */
export function RapidOrderDecision({
  accept,
  alternativeAccept,
  reject,
  checkReject,
  failure,
  forgetFailure,
  disabled = false,
  testPrefix,
  acceptLabel = 'Accept order',
  rejectLabel = 'Reject order',
  confirmTitle = 'Reject this order?',
  confirmBody = 'The customer will be told. If they have paid, the refund rules apply.',
}: RapidOrderDecisionProps) {
  const { running, busy, run } = useOneAction();
  // Never set back to false, which is why a new version of the order needs a new instance.
  const [isSaved, setIsSaved] = useState(false);
  const [rejection, setRejection] = useState<{ isAllowed: boolean; problem?: string }>();
  const [asksAboutMoney, setAsksAboutMoney] = useState(false);
  // The early returns stand below the hooks because React needs the same hooks to run on each
  // render.
  if (!accept && !reject) return null;
  if (isSaved) return <AnswerAlert>Saved.</AnswerAlert>;

  const answer = (name: string, action: Answer) =>
    void run(name, async () => {
      // On false the view stays as it is, and the caller's `failure` tells why.
      if (await action()) setIsSaved(true);
    });
  const askToReject = () => {
    forgetFailure();
    // Opens the question at once. With a check to make, the rejection starts as not allowed, so it
    // cannot be confirmed until the check has said yes; without one it is allowed from the start.
    setRejection({ isAllowed: !checkReject });
    if (checkReject) void run('check', async () => setRejection(await checked(checkReject)));
  };
  // Without a prefix there is no test ID. With the prefix "po1", the paid acceptance gets
  // "accept-po1-pay-delivery".
  const testID = (name: string, end = '') => testPrefix && `${name}-${testPrefix}${end}`;
  const isClosed = disabled || busy;
  // Forgets the result of the check too, so the next wish to reject asks the server afresh.
  const goBack = () => {
    forgetFailure();
    setRejection(undefined);
    setAsksAboutMoney(false);
  };

  // Comes before the question about money and before the buttons. A problem found by the check
  // takes precedence over the failure of an earlier answer.
  if (rejection && reject) {
    return (
      <Question
        plain
        title={confirmTitle}
        text={confirmBody}
        yes="Confirm rejection"
        no="Go back"
        variant="danger"
        disabled={isClosed || !rejection.isAllowed}
        busy={busy}
        failure={rejection.problem ?? failure}
        testID={testID('confirm-reject')}
        onYes={() => answer('reject', reject)}
        onNo={goBack}
      />
    );
  }
  if (asksAboutMoney && alternativeAccept) {
    return (
      <Question
        plain
        {...alternativeAccept.question}
        no="Go back"
        disabled={isClosed}
        busy={busy}
        failure={failure}
        testID={testID('confirm-accept', '-pay-delivery')}
        onYes={() => answer('alternative', alternativeAccept.action)}
        onNo={goBack}
      />
    );
  }
  return (
    <Stack gap={2}>
      {accept && (
        <Button
          block
          icon="check"
          disabled={isClosed}
          loading={running === 'accept'}
          testID={testID('accept')}
          onPress={() => answer('accept', accept)}
        >
          {acceptLabel}
        </Button>
      )}
      {alternativeAccept && (
        <Button
          block
          variant="secondary"
          disabled={isClosed}
          testID={testID('accept', '-pay-delivery')}
          onPress={() => {
            forgetFailure();
            setAsksAboutMoney(true);
          }}
        >
          {alternativeAccept.label}
        </Button>
      )}
      {reject && (
        <Button block variant="secondary" disabled={isClosed} testID={testID('reject')} onPress={askToReject}>
          {rejectLabel}
        </Button>
      )}
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
    </Stack>
  );
}

/**
 * Turns each outcome of the check into a state for the question and does not throw.
 */
async function checked(check: NonNullable<RapidOrderDecisionProps['checkReject']>) {
  try {
    const { eligible, reason } = await check();
    // `||` rather than `??` lets an empty reason fall back to the standard sentence as well.
    return { isAllowed: eligible, problem: eligible ? undefined : reason || 'This order can no longer be rejected.' };
  } catch (error) {
    // A check that fails counts as a no: the order may have moved on, so the rejection stays
    // locked until the user goes back and asks again.
    return { isAllowed: false, problem: errorMessage(error, 'Could not check this order. Try again.') };
  }
}
