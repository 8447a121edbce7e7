/*
 * Draws one notice: the action and whether it is in force, the rule, its period, and any review
 * request with its decision. While appeal_allowed holds, it also offers a field for the reason and
 * a button that passes the reason and the form to the parent. The card sends nothing itself, and
 * learns through busy and isSending how the request is going.
 */
import { Badge, Button, Card, codeWords, formatDateTime, Row, Stack, TextInput, ThemedText } from '@marevo/ui';
import type { SentForm } from '@marevo/ui/writes';
import type { PolicyNotice } from '../../../records/account/policyNotices';
import { useCustomerForm } from '../../../shared/useCustomerForm';

interface PolicyNoticeCardProps {
  notice: PolicyNotice;
  /** A request is on its way, for this notice or another one. */
  busy: boolean;
  /**
   * Makes this card's button show progress, while busy alone just disables it.
   */
  isSending: boolean;
  onRequest: (reason: string, form: SentForm) => void;
}

export function PolicyNoticeCard({ notice, busy, isSending, onRequest }: PolicyNoticeCardProps) {
  // The id in the form's name keeps the words for one notice apart from those for another.
  const form = useCustomerForm(`policy notice ${notice.violation_id}`, { reason: '' });
  const { reason } = form.values;
  const { action_text, in_force, rule, message, effective_at, expires_at, appeal, appeal_allowed } = notice;
  const until = expires_at ? ` until ${formatDateTime(expires_at)}` : '';
  // Carries its own dash, so a request without a decision ends neatly after its status.
  const decision = appeal?.decision_reason ? ` — ${appeal.decision_reason}` : '';
  return (
    <Card>
      <Stack gap={3}>
        <Row gap={2} wrap>
          <ThemedText variant="subheading" accessibilityRole="header">
            {action_text}
          </ThemedText>
          <Badge tone={in_force ? 'warning' : 'neutral'}>{in_force ? 'in force' : 'ended'}</Badge>
        </Row>
        <ThemedText>{`Rule: ${rule}`}</ThemedText>
        {message ? <ThemedText>{message}</ThemedText> : null}
        <ThemedText variant="caption" tone="muted">
          {`From ${formatDateTime(effective_at)}${until}`}
        </ThemedText>
        {appeal && <ThemedText>{`Your review request: ${codeWords(appeal.status)}${decision}`}</ThemedText>}
        {appeal_allowed && (
          <>
            <TextInput
              label="Why should this be reviewed?"
              multiline
              value={reason}
              onChangeText={(text) => form.change({ reason: text })}
            />
            <Button
              variant="secondary"
              loading={isSending}
              disabled={busy || !reason.trim()}
              onPress={() => onRequest(reason, form)}
            >
              Request a review
            </Button>
          </>
        )}
      </Stack>
    </Card>
  );
}
