/*
 * Lets a member approve, decline or cancel a request in two steps: a button only asks the parent
 * to open the question, and confirming it sends the decision. A later reading of the overview is
 * compared with the status and version of the request, to tell whether the decision arrived or the
 * request changed meanwhile.
 */
import { Button, formatMoneyText, Question, Row } from '@marevo/ui';
import { DECIDE_AGAIN } from '@marevo/ui/writes';
import { decideBuyingRequest } from '../../../api/calls/businessBuying';
import type { BuyingDecision } from '../../../records/business/buying';
import { StepOutcome } from '../../page/StepOutcome';
import type { RequestProps } from './BuyingRequestCard';
import { requestIn } from './requestIn';

interface DecideRequestProps extends RequestProps {
  asked?: BuyingDecision;
  onAsk: (decision?: BuyingDecision) => void;
}

/**
 * The status that proves that a decision arrived; a new kind of decision needs its entry here.
 */
const STATUS_AFTER = { AUTHORIZE: 'AUTHORIZED', REJECT: 'REJECTED', CANCEL: 'CANCELLED' } as const;

/** What this member may decide about a request, after a question. */
export function DecideRequest({ request, work, asked, onAsk }: DecideRequestProps) {
  const { id, version, title, canAuthorize, canReject, canCancel } = request;
  const name = `decide ${id}`;

  const decide = (decision: BuyingDecision) =>
    work.write({
      name,
      sends: decision,
      send: (businessId) => decideBuyingRequest(businessId, request, decision),
      // After REJECT, a reading with status REJECTED gives true. A request that is no longer in
      // the reading gives undefined, which equals no status, so it isn't taken as done.
      isDone: (now) => requestIn(now, id)?.status === STATUS_AFTER[decision],
      // The member decided on the version they saw: if that was 3 and a reading has 4, this is
      // false. It is false for a missing request too.
      isAsSeen: (now) => requestIn(now, id)?.version === version,
      isFinal: true,
      changedText: DECIDE_AGAIN,
      // Closes the question, so the card goes back to the buttons that are still allowed.
      onDone: () => onAsk(undefined),
    });

  // A colleague may have decided while this member was being asked.
  const may = { AUTHORIZE: canAuthorize, REJECT: canReject, CANCEL: canCancel };

  const choice = (decision: BuyingDecision, label: string, variant: 'primary' | 'secondary') => (
    <Button variant={variant} about={title} disabled={work.busy} onPress={() => onAsk(decision)}>
      {label}
    </Button>
  );

  return (
    <>
      {asked && may[asked] ? (
        <Question
          plain
          title={questionOf(asked, formatMoneyText(String(request.amount)))}
          yes="Confirm choice"
          no="Go back"
          disabled={work.busy}
          busy={work.running === name}
          onYes={() => void decide(asked)}
          onNo={() => onAsk(undefined)}
        />
      ) : (
        (canAuthorize || canReject || canCancel) && (
          <Row wrap gap={2}>
            {canAuthorize && choice('AUTHORIZE', 'Approve spending', 'primary')}
            {canReject && choice('REJECT', 'Decline', 'secondary')}
            {canCancel && choice('CANCEL', 'Cancel request', 'secondary')}
          </Row>
        )
      )}
      <StepOutcome work={work} done={{ [name]: 'Buying request updated.' }} />
    </>
  );
}

/**
 * The amount matters only for an approval. Whatever is neither AUTHORIZE nor REJECT gets the
 * question for cancelling.
 */
function questionOf(decision: BuyingDecision, amount: string): string {
  if (decision === 'AUTHORIZE') return `Set aside up to ${amount}? This will not pay or send an order.`;
  if (decision === 'REJECT') return 'Decline this request?';
  return 'Cancel this request and release any amount set aside?';
}
