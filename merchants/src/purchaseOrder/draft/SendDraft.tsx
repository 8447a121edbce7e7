import { Button, Card, Stack, ThemedText } from '@marevo/ui';
import { moneyText } from '../../records/moneyText';
import { DraftFailure } from './DraftFailure';
import type { Draft } from './useDraft';

/** Sends a draft to the shop, after a question that names the amount. */
export function SendDraft({ draft }: { draft: Draft }) {
  const { order, quote, typed, mayPlace, canSend, isReviewed, reviewSending, running, send } = draft;
  const isSending = running === 'send';
  const failure = <DraftFailure draft={draft} part="send" />;
  // Why the shop did not get the order, or that it may have, is told also while there is no price.
  if (!mayPlace || !quote?.approval?.can_submit) return failure;
  if (!isReviewed) {
    return (
      <>
        {failure}
        {typed && <ThemedText tone="muted">Save or cancel the new quantities before you send the order.</ThemedText>}
        <Button block size="lg" disabled={!canSend} onPress={() => reviewSending(true)}>
          Send order to shop
        </Button>
      </>
    );
  }
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading">
          {`Send order for ${moneyText(quote.total)} to ${order.wholesaler.business_name}? No money is paid now.`}
        </ThemedText>
        <Button block disabled={!canSend} loading={isSending} onPress={() => void send()}>
          Yes, send order
        </Button>
        <Button block variant="secondary" disabled={isSending} onPress={() => reviewSending(false)}>
          Go back
        </Button>
      </Stack>
    </Card>
  );
}
