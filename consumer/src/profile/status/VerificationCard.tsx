/*
 * Draws one verification with its status, why it is needed and what comes next, and a button if it
 * can be started. The label tables may lack a type or status that the server sends, so both
 * lookups have a fallback.
 */
import { Badge, Button, Card, Row, Stack, ThemedText } from '@marevo/ui';
import {
  ACCOUNT_VERIFICATION_STATUS_LABEL,
  ACCOUNT_VERIFICATION_TYPE_LABEL,
  type AccountVerification,
} from '../../records/account/accountStatus';

interface VerificationCardProps {
  verification: AccountVerification;
  /**
   * Also true while something else on the page is being sent; `isStarting` is about this
   * verification alone.
   */
  busy: boolean;
  isStarting: boolean;
  onStart: () => void;
}

export function VerificationCard({ verification, busy, isStarting, onStart }: VerificationCardProps) {
  const { type, status, reason, next_step, can_submit, attempts_left } = verification;
  const title = ACCOUNT_VERIFICATION_TYPE_LABEL[type] ?? 'Verification';
  // An unknown status is shown as the server wrote it, on a neutral badge. `as const` keeps the
  // tone a literal type instead of any string.
  const { label, tone } = ACCOUNT_VERIFICATION_STATUS_LABEL[status] ?? { label: status, tone: 'neutral' as const };
  // `can_submit` alone decides whether there is a button; the number of tries left only appears in
  // its text. FAILED with 2 left reads "Try again (2 left)", any other status "Start
  // verification".
  return (
    <Card>
      <Stack gap={3}>
        <Row gap={2} wrap>
          <ThemedText variant="subheading" accessibilityRole="header">
            {title}
          </ThemedText>
          <Badge tone={tone}>{label}</Badge>
        </Row>
        <ThemedText>{`Why: ${reason}`}</ThemedText>
        <ThemedText>{next_step}</ThemedText>
        {can_submit && (
          <Button about={title} loading={isStarting} disabled={busy} onPress={onStart}>
            {status === 'FAILED' ? `Try again (${attempts_left} left)` : 'Start verification'}
          </Button>
        )}
      </Stack>
    </Card>
  );
}
