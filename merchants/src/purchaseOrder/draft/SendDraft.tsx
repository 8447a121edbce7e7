import { Button, Question, ThemedText } from '@marevo/ui';
import { moneyText } from '../../records/moneyText';
import { DraftFailure } from './DraftFailure';
import type { Draft } from './useDraft';

/** Sends a draft to the shop, after a question that names the amount. */
export function SendDraft({ draft }: { draft: Draft }) {
  const { order, quote, quoteRead, typed, mayPlace, canSend, isReviewed, reviewSending, running, send } = draft;
  const failure = <DraftFailure draft={draft} part="send" />;
  // Why the shop did not get the order, or that it may have, is told also while there is no price.
  if (!mayPlace || !quote?.approval?.can_submit) return failure;
  if (!isReviewed) {
    return (
      <>
        {failure}
        {typed && <ThemedText tone="muted">Save or cancel the new quantities before you send the order.</ThemedText>}
        {quoteRead.isError && (
          <ThemedText tone="muted">The price could not be read again. Try again above, then send the order.</ThemedText>
        )}
        <Button block size="lg" disabled={!canSend} onPress={() => reviewSending(true)}>
          Send order to shop
        </Button>
      </>
    );
  }
  return (
    <Question
      title={`Send order for ${moneyText(quote.total)} to ${order.wholesaler.business_name}? No money is paid now.`}
      yes="Yes, send order"
      no="Go back"
      disabled={!canSend}
      busy={running === 'send'}
      onYes={() => void send()}
      onNo={() => reviewSending(false)}
    />
  );
}
