/*
 * Shows where the approval of an order stands and, depending on the user, asks for it, decides on
 * it or just reads it again. approvalStage picks the heading and the branch, while both writes go
 * through one useCardWrites, so they share the busy state and the failure text. The chosen
 * decision and its note live in a kept form, not in DecideApproval. After a write, the order and
 * its quote are both read again, because the buttons stay closed until their versions agree.
 */
import { AnswerAlert, Button, Card, InlineAlert, IntoView, Stack, ThemedText, useNetworkStatus } from '@marevo/ui';
import { holds, type SentForm, type ShownIn, useKeptForm, useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { decideApproval, requestApproval } from '../../api/calls/approvals';
import { accountKey } from '../../api/clientSession';
import type { MoneyString } from '../../records/MoneyString';
import { moneyText } from '../../records/moneyText';
import type { OrderApproval, PurchaseOrderApprovalCheck, WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { useMyPermissions } from '../../session/capabilities';
import { useAuth } from '../../session/MerchantAuthContext';
import { useCardWrites } from '../../session/useCardWrites';
import { useFreshOrder } from '../useFreshOrder';
import { type ApprovalStage, approvalStage } from './approvalStage';
import { DecideApproval, type Decision } from './DecideApproval';

export interface PoApprovalCardProps {
  order: WholesalePurchaseOrder;
  /**
   * The version is the one that the total and the check were worked out for, which may lag behind
   * the order.
   */
  quote: { version: number; total: MoneyString | null; approval: PurchaseOrderApprovalCheck };
  disabled: boolean;
  /** Reads the order and the lists of orders again. */
  onDone: () => unknown;
  /** The approval is for the final payment, not for sending the order. */
  payment?: boolean;
}

const EMPTY: { decision?: Decision; note: string } = { note: '' };

/**
 * What the order's approval must show for a write to count as done.
 */
type Answer = Pick<OrderApproval, 'status'> & { note: string };

interface ApprovalWrite {
  name: 'ask' | 'decide';
  sends: Answer;
  /**
   * Left out when asking, since nothing is typed for that.
   */
  form?: SentForm;
  send: () => Promise<unknown>;
}

const SHOWN: ShownIn<OrderApproval, Answer> = { status: ({ status }) => status, note: ({ note }) => note };

const HEADING: Record<ApprovalStage, string> = {
  waiting: 'Waiting for approval',
  approved: 'Order approved',
  declined: 'Order declined',
  changes: 'Make changes to your order',
  open: 'Business approval',
};

/**
 * Links a decision to the status that it leaves on the order, so that a lost answer can be settled
 * by reading the order: RETURN went through if the status is CHANGES_REQUESTED.
 */
const BECOMES: Record<Decision, OrderApproval['status']> = {
  APPROVE: 'APPROVED',
  RETURN: 'CHANGES_REQUESTED',
  REJECT: 'REJECTED',
};

/** Asks for the approval that the spending rules of the business want, or gives it. */
export function PoApprovalCard({ order, quote, disabled, onDone, payment = false }: PoApprovalCardProps) {
  const { purchase_order_id: id, version, cost_centre, approval } = order;
  const { total, approval: check } = quote;
  // Until the permissions are known, the user counts as one who may not place orders.
  const mayPlace = useMyPermissions()?.includes('purchasing.place') ?? false;
  const { assistedDiscovery } = useAuth();
  const queries = useQueryClient();
  const query = useFreshOrder(order);
  const stage = approvalStage(approval, check);
  const work = useCardWrites({
    record: ['approval', id],
    query,
    alsoChanges: ['approvals'],
    sessionText: stage === 'waiting' ? 'Review the order again.' : 'Sign in again.',
  });
  // The order's id is part of the key, so a reason typed for one order doesn't turn up at another.
  const form = useKeptForm([accountKey('approval'), id], EMPTY);
  const { decision, note } = form.values;
  const reading = useOneAction();
  const { online } = useNetworkStatus();
  // An earlier approval keeps the card in view even if no rule asks for one now.
  if (!check.required && !check.centre_missing && !approval) return null;

  // A quote for another version says nothing about this order.
  const isClosed = disabled || work.busy || quote.version !== version;

  // The quote has its own query, which onDone doesn't promise to refresh. Waiting for both keeps
  // "Check again" busy until the two are there.
  const readAgain = () => Promise.all([onDone(), queries.invalidateQueries({ queryKey: ['po-quote', id] })]);

  const write = (change: ApprovalWrite) =>
    void work.write({
      ...change,
      // A higher version alone could be somebody else's change, so the approval must also match
      // what was sent. Sending RETURN with "Too much rice" at version 3 is done once version 4 or
      // later shows CHANGES_REQUESTED with that note.
      isDone: (now) => now.version > version && holds(now.approval, change.sends, SHOWN),
      isFinal: true,
      onDone: () => void readAgain(),
    });

  const ask = () =>
    write({
      name: 'ask',
      sends: { status: 'PENDING', note: '' },
      // Version and total go along to tie the request to what the user saw. The button is off
      // without a total, so the empty fallback isn't reached from it.
      send: () =>
        requestApproval(id, {
          note: '',
          cost_centre: cost_centre ?? undefined,
          expected_version: version,
          expected_total: total ?? '',
        }),
    });
  // The note is trimmed alike in sends and in the request; if they differed, isDone would compare
  // the order with a text that was never sent.
  const decide = (chosen: Decision) =>
    write({
      name: 'decide',
      sends: { status: BECOMES[chosen], note: note.trim() },
      form,
      send: () => decideApproval(id, { decision: chosen, note: note.trim(), expected_version: version }),
    });
  /** Keeps the typed reason, which may fit the other decision, too. */
  const choose = (chosen?: Decision) => {
    // note was read before the form is cleared, so it can be put back beside the new decision.
    form.clear();
    form.change({ decision: chosen, note });
  };
  const failure = work.failureOf();
  // A declined or returned order may be put forward again. Nothing is asked for if the order can
  // go out as it is.
  const mayAsk = stage !== 'waiting' && stage !== 'approved' && !check.can_submit && mayPlace;
  // Two cases where the next step is another person's: a pending request that this user can't
  // decide, and a request that an assisted session may not make.
  const waitsForOthers = stage === 'waiting' ? !check.can_decide : mayAsk && assistedDiscovery;

  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="heading">{HEADING[stage]}</ThemedText>
        {approval?.approved_total && (
          <ThemedText>{`Amount reviewed: ${moneyText(approval.approved_total)}`}</ThemedText>
        )}
        {approval?.note && <ThemedText>{approval.note}</ThemedText>}
        {check.reason && <InlineAlert>{check.reason}</InlineAlert>}
        {stage === 'waiting' &&
          (check.can_decide ? (
            <IntoView on={decision ?? ''}>
              <Stack gap={3}>
                <DecideApproval
                  payment={payment}
                  decision={decision}
                  onChoose={choose}
                  note={note}
                  onNote={(text) => form.change({ note: text })}
                  disabled={isClosed}
                  isSending={work.running === 'decide'}
                  onConfirm={decide}
                />
              </Stack>
            </IntoView>
          ) : (
            <ThemedText tone="muted">Someone allowed to approve this order must review it.</ThemedText>
          ))}
        {mayAsk && assistedDiscovery && <ThemedText>A member of the business must ask for this approval.</ThemedText>}
        {waitsForOthers && (
          <Button block disabled={!online} loading={reading.busy} onPress={() => void reading.run('read', readAgain)}>
            Check again
          </Button>
        )}
        {mayAsk && !assistedDiscovery && (
          <Button
            block
            disabled={isClosed || !total || check.centre_missing}
            loading={work.running === 'ask'}
            onPress={ask}
          >
            Ask for approval
          </Button>
        )}
        {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      </Stack>
    </Card>
  );
}
