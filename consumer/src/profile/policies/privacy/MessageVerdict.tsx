/*
 * Draws the outcome of a check: a badge, the explanation, and the order that the message refers
 * to, if there is one. For verdicts other than VERIFIED it adds a report button, which goes once a
 * confirmation is there and stays after a failed report so that the customer can try again.
 */
import { AnswerAlert, Badge, Button, IntoView, Stack, ThemedText } from '@marevo/ui';
import { View } from 'react-native';
import { MESSAGE_VERDICTS } from '../../../records/account/privacySecurity';
import type { MessageCheckState } from './useMessageCheck';

/** What came of a check, with the way to report what is not from Marevo. */
export function MessageVerdict({ state }: { state: MessageCheckState }) {
  const { check, confirmation, reportProblem, running, sendReport } = state;
  const verdict = check && MESSAGE_VERDICTS[check.verdict];
  // Covers both the time before an answer and a verdict that has no entry in MESSAGE_VERDICTS. The
  // code below can therefore rely on check being set.
  if (!verdict) return null;
  const order = check.referenced_order;
  return (
    <IntoView>
      <Stack gap={3}>
        <View
          // Android would drop a view that draws nothing.
          collapsable={false}
          accessibilityLiveRegion="polite"
        >
          <Stack gap={3}>
            <Badge tone={verdict.tone}>{verdict.label}</Badge>
            <ThemedText>{check.message}</ThemedText>
            {order && <ThemedText>{`${order.order_number}: ${order.note}`}</ThemedText>}
          </Stack>
        </View>
        {check.verdict !== 'VERIFIED' && !confirmation && (
          <Button
            variant="secondary"
            icon="flag"
            loading={running === 'report'}
            disabled={running !== undefined}
            onPress={sendReport}
          >
            Report suspicious message
          </Button>
        )}
        {reportProblem && <AnswerAlert tone="alert">{reportProblem}</AnswerAlert>}
      </Stack>
    </IntoView>
  );
}
