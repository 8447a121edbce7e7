import {
  AnswerAlert,
  Badge,
  Button,
  countOf,
  formatDateTime,
  InlineAlert,
  Row,
  Stack,
  TextInput,
  ThemedText,
} from '@marevo/ui';
import type { Dispute } from '../../api/calls/disputes';
import { joined } from '../../texts/joined';
import { Muted } from '../Muted';
import { AddEvidence } from './AddEvidence';
import { useDisputeReply } from './useDisputeReply';
import type { DisputesState } from './useOrderTrust';

interface DisputeProps {
  dispute: Dispute;
  state: DisputesState;
}

interface DisputeRowProps extends DisputeProps {
  /** Whose goods it is about, if an order has several shops. */
  shop?: string | null;
}

/** Where a dispute stands, and what the customer can add to it. */
export function DisputeRow({ dispute, shop, state }: DisputeRowProps) {
  const { headline, case_number, type_label, stage, overdue_text, latest_update, resolution, refund_note } = dispute;
  const tone = overdue_text ? 'alert' : resolution ? 'success' : 'neutral';
  return (
    <Stack gap={2}>
      <Row gap={2} wrap>
        {headline ? <Badge tone={tone}>{headline}</Badge> : null}
        <ThemedText variant="label">{joined([`Case ${case_number}`, type_label, shop], ' · ')}</ThemedText>
      </Row>
      <Muted text={`Current stage: ${stage}`} />
      <Muted text={estimateText(dispute)} />
      <Muted text={overdue_text} />
      {latest_update && <Muted text={`Latest: ${latest_update}`} />}
      {resolution?.text ? <ThemedText>{resolution.text}</ThemedText> : null}
      <Muted text={refund_note} />
      <WantedEvidence dispute={dispute} />
      {dispute.can_add_evidence && <AddEvidence dispute={dispute} query={state.query} />}
      <Reply dispute={dispute} state={state} />
    </Stack>
  );
}

function estimateText({ estimate, estimate_text }: Dispute) {
  if (!estimate) return estimate_text;
  const { from, to } = estimate;
  return `Estimated resolution: ${from ? `${formatDateTime(from)} to` : 'by'} ${formatDateTime(to)}`;
}

function WantedEvidence({
  dispute: { evidence_requirement: wanted, evidence_needed, evidence },
}: {
  dispute: Dispute;
}) {
  if (!wanted || wanted.requirement === 'NONE_REQUIRED') return null;
  const included = wanted.included_items?.length ? ` (listed as included: ${wanted.included_items.join(', ')})` : '';
  const count = evidence?.length ?? 0;
  return (
    <>
      <Muted text={`${evidence_needed ? 'Needed: ' : 'Helpful: '}${wanted.items.join('; ')}${included}`} />
      <Muted text={wanted.note} />
      <Muted text={`${countOf(count, 'item')} added.`} />
    </>
  );
}

function Reply({ dispute, state }: DisputeProps) {
  const reply = useDisputeReply(dispute, state.writes);
  const { text, change, isShown, isClosed, isSent, failure, isLeftOpen, isSending, send } = reply;
  if (!isShown) return null;
  // Takes the place of the tapped button. It doesn't scroll back to itself: the customer may have moved on.
  const answer = isSent && <InlineAlert tone="success">Your reply was sent to Marevo.</InlineAlert>;
  if (isClosed && isSent) return answer;
  // A failure that stays must not scroll the page to itself each time that it is opened.
  const FailureAlert = isLeftOpen ? InlineAlert : AnswerAlert;
  return (
    <Stack gap={2}>
      <TextInput label="Your reply" multiline value={text} onChangeText={change} />
      {isClosed && <Muted text="This case takes no more replies." />}
      {answer}
      {failure && <FailureAlert tone="alert">{failure}</FailureAlert>}
      <Button loading={isSending} disabled={state.writes.busy || isClosed || !text} onPress={send}>
        Send reply
      </Button>
    </Stack>
  );
}
