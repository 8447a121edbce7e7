import { AnswerAlert, Button, Card, formatDateTime, InlineAlert, Row, Stack, TextInput, ThemedText } from '@marevo/ui';
import type { Dispute } from '../../../api/calls/disputes';
import { EvidenceProblem } from '../../evidence/EvidenceProblem';
import { Muted } from '../../Muted';
import { useDisputeEvidence } from '../../trust/useDisputeEvidence';
import { useDisputeReply } from '../../trust/useDisputeReply';
import { FOOD_ISSUES } from './foodIssues';
import type { FoodHelpState } from './useFoodHelp';

interface FoodCaseProps {
  report: Dispute;
  help: FoodHelpState;
}

/** One report: where it stands, and what Marevo still needs for it. */
export function FoodCase({ report, help }: FoodCaseProps) {
  const { dispute_type, type_label, stage, case_number, latest_update, overdue_text } = report;
  const { estimate, resolution, refund_note } = report;
  return (
    <Card>
      <Stack gap={3}>
        <Stack gap={1}>
          <ThemedText variant="subheading">
            {FOOD_ISSUES.find(({ type }) => type === dispute_type)?.label ?? type_label}
          </ThemedText>
          <ThemedText>{stage}</ThemedText>
          <ThemedText variant="caption" tone="muted">
            {`Report ${case_number}`}
          </ThemedText>
        </Stack>
        {latest_update && <ThemedText>{latest_update}</ThemedText>}
        {overdue_text && <InlineAlert tone="warning">{overdue_text}</InlineAlert>}
        {estimate && !resolution && <ThemedText>{`Estimated resolution: ${formatDateTime(estimate.to)}`}</ThemedText>}
        {resolution?.text && <ThemedText>{resolution.text}</ThemedText>}
        {refund_note && <ThemedText>{refund_note}</ThemedText>}
        {report.can_add_evidence && <Evidence report={report} help={help} />}
        {!report.evidence_needed && <Reply report={report} help={help} />}
      </Stack>
    </Card>
  );
}

function Evidence({ report, help }: FoodCaseProps) {
  const { evidence_requirement: wanted, evidence_needed, evidence: sent, dispute_id } = report;
  const evidence = useDisputeEvidence(dispute_id, help.query);
  if (wanted?.requirement === 'NONE_REQUIRED') return null;
  const isClosed = !help.canSend || evidence.busy;
  const add = (kind: 'PHOTO' | 'VIDEO', label: string) => (
    <Button
      variant="secondary"
      size="sm"
      loading={evidence.running === kind}
      disabled={isClosed}
      onPress={() => evidence.add(kind)}
    >
      {label}
    </Button>
  );
  return (
    <>
      {wanted && (
        <Stack gap={1}>
          <ThemedText>
            {`${evidence_needed ? 'Evidence needed' : 'Evidence you can add'}: ${wanted.items.join('; ')}`}
          </ThemedText>
          {wanted.note && <Muted text={wanted.note} />}
        </Stack>
      )}
      <Row gap={2} wrap>
        {add('PHOTO', 'Add photo')}
        {wanted?.requirement !== 'PHOTO_REQUIRED' && add('VIDEO', 'Add video')}
      </Row>
      <EvidenceProblem evidence={evidence} disabled={isClosed} />
      <ThemedText variant="caption" tone="muted">
        {`${sent?.length ?? 0} attachment(s) recorded`}
      </ThemedText>
    </>
  );
}

function Reply({ report, help }: FoodCaseProps) {
  const { text, change, isShown, isClosed, isSent, failure, isSending, send } = useDisputeReply(report, help.writes);
  if (!isShown) return null;
  // Takes the place of the tapped button. It doesn't scroll back to itself: the customer may have moved on.
  const answer = isSent && <InlineAlert tone="success">Your reply was sent to Marevo.</InlineAlert>;
  if (isClosed && isSent) return answer;
  return (
    <>
      <TextInput label="Reply to Marevo" multiline value={text} onChangeText={change} />
      {isClosed && <Muted text="This report takes no more replies." />}
      {answer}
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      <Row>
        <Button loading={isSending} disabled={!help.canSend || isClosed || !text.trim()} onPress={send}>
          Send reply
        </Button>
      </Row>
    </>
  );
}
