import { AnswerAlert, Button, Card, errorMessage, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { arrivedAnyway, useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { decideApproval, requestApproval } from '../../api/calls/approvals';
import { getPurchaseOrder } from '../../api/calls/purchaseOrders';
import type { MoneyString } from '../../records/MoneyString';
import { moneyText } from '../../records/moneyText';
import type { OrderApproval, PurchaseOrderApprovalCheck, WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { useMyPermissions } from '../../session/capabilities';
import { useSessionCheck } from '../../session/useSessionCheck';
import { type ApprovalStage, approvalStage } from './approvalStage';
import { DecideApproval, type Decision } from './DecideApproval';

export interface PoApprovalCardProps {
  order: WholesalePurchaseOrder;
  quote: { version: number; total: MoneyString | null; approval: PurchaseOrderApprovalCheck };
  disabled: boolean;
  /** Reads the order and the lists of orders again. */
  onDone: () => void;
  /** It is about the final payment, not about sending the order. */
  payment?: boolean;
}

const HEADING: Record<ApprovalStage, string> = {
  waiting: 'Waiting for approval',
  approved: 'Order approved',
  declined: 'Order declined',
  changes: 'Make changes to your order',
  open: 'Business approval',
};

const BECOMES: Record<Decision, OrderApproval['status']> = {
  APPROVE: 'APPROVED',
  RETURN: 'CHANGES_REQUESTED',
  REJECT: 'REJECTED',
};

/** Asks for the approval that the spending rules of the business want, or gives it. */
export function PoApprovalCard({ order, quote, disabled, onDone, payment = false }: PoApprovalCardProps) {
  const { purchase_order_id: id, version, cost_centre, approval } = order;
  const { total, approval: check } = quote;
  const mayPlace = useMyPermissions()?.includes('purchasing.place') ?? false;
  const queries = useQueryClient();
  const requireSession = useSessionCheck();
  const { running, run } = useOneAction();
  const [note, setNote] = useState('');
  const [decision, setDecision] = useState<Decision>();
  const [failure, setFailure] = useState<string>();
  if (!check.required && !check.centre_missing && !approval) return null;

  const stage = approvalStage(approval, check);
  // A price for another version says nothing of this order.
  const isClosed = disabled || running !== undefined || quote.version !== version;

  const write = (name: string, call: () => Promise<unknown>, becomes: OrderApproval['status']) =>
    run(name, async () => {
      setFailure(undefined);
      try {
        await call().catch((error) =>
          arrivedAnyway(error, async () => {
            const fresh = await getPurchaseOrder(id);
            return fresh.version > version && fresh.approval?.status === becomes;
          }),
        );
        setDecision(undefined);
        setNote('');
        onDone();
        await Promise.all([['approvals'], ['po-quote', id]].map((queryKey) => queries.invalidateQueries({ queryKey })));
      } catch (error) {
        setFailure(errorMessage(error, 'Something went wrong'));
        await queries.invalidateQueries({ queryKey: ['po', id] });
      }
    });

  const ask = () =>
    write(
      'ask',
      async () => {
        requireSession('Sign in again.');
        await requestApproval(id, {
          note: note.trim(),
          cost_centre: cost_centre ?? undefined,
          expected_version: version,
          expected_total: total ?? '',
        });
      },
      'PENDING',
    );
  const decide = (chosen: Decision) =>
    write(
      'decide',
      async () => {
        requireSession('Review the order again.');
        await decideApproval(id, { decision: chosen, note: note.trim(), expected_version: version });
      },
      BECOMES[chosen],
    );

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
            <DecideApproval
              payment={payment}
              decision={decision}
              onChoose={setDecision}
              note={note}
              onNote={setNote}
              disabled={isClosed}
              isSending={running === 'decide'}
              onConfirm={(chosen) => void decide(chosen)}
            />
          ) : (
            <ThemedText tone="muted">Someone allowed to approve this order must review it.</ThemedText>
          ))}
        {stage !== 'waiting' && stage !== 'approved' && !check.can_submit && mayPlace && (
          <Button
            block
            disabled={isClosed || !total || check.centre_missing}
            loading={running === 'ask'}
            onPress={() => void ask()}
          >
            Ask for approval
          </Button>
        )}
        {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      </Stack>
    </Card>
  );
}
