import { Badge } from '../../../controls/cards/Badge';
import { Card } from '../../../controls/cards/Card';
import { ThemedText } from '../../../controls/text/ThemedText';
import { Row } from '../../../layout/Row';
import { Stack } from '../../../layout/Stack';
import type { Handover, HandoverCardProps } from './handover';
import { HANDOVER_DECISION_LABEL, HANDOVER_STATUS_LABEL, labelOf, partyName } from './handoverLabels';
import { SenderPin } from './SenderPin';

const NEEDS_ATTENTION = ['DISPUTED', 'PARTIALLY_ACCEPTED'];

/** A handover as its sender sees it. Those that are over are shown to the receiver in this form, too. */
export function OutgoingCard(props: HandoverCardProps) {
  const { h, counter } = props;
  const isSender = h.role === 'SENDER';
  const isWaiting = h.status === 'AWAITING_ACCEPTANCE';
  const isRecording = counter && !isWaiting && h.items.some((item) => item.decision === 'RECEIVED' && !item.applied);
  return (
    <Card>
      <Stack gap={3}>
        <Row wrap justify="space-between">
          <ThemedText variant="subheading">
            {isSender ? `To ${partyName(h.receiver)}` : `From ${partyName(h.sender)}`}
          </ThemedText>
          <Badge tone={NEEDS_ATTENTION.includes(h.status) ? 'alert' : 'neutral'}>
            {isRecording ? 'PIN accepted — recording parcels' : labelOf(HANDOVER_STATUS_LABEL, h.status)}
          </Badge>
        </Row>
        <ThemedText variant="caption" tone="muted">
          {countText(h)}
        </ThemedText>
        {isSender && isWaiting && <SenderPin {...props} />}
      </Stack>
    </Card>
  );
}

/** Such as "3 parcel(s) · 2 received · 1 missing". */
function countText({ items }: Handover): string {
  const counts = new Map<string, number>();
  for (const { decision } of items) {
    if (decision !== 'PENDING') counts.set(decision, (counts.get(decision) ?? 0) + 1);
  }
  const parts = [...counts].map(
    ([decision, count]) => `${count} ${labelOf(HANDOVER_DECISION_LABEL, decision).toLowerCase()}`,
  );
  return [`${items.length} parcel(s)`, ...parts].join(' · ');
}
