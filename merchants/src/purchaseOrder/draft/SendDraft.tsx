import { Button, InlineAlert } from '@marevo/ui';
import { moneyText } from '../../records/moneyText';
import { PageQuestion } from '../../shared/PageQuestion';
import { DraftFailure } from './DraftFailure';
import type { Draft } from './useDraft';

/** Sends a draft to the shop, after a question that names the amount and the place. */
export function SendDraft({ draft }: { draft: Draft }) {
  const { order, place, quote, quoteRead, mayPlace, missing, canSend, isReviewed, reviewSending, running, send } =
    draft;
  const news = (
    <>
      <DraftFailure draft={draft} part="send" />
      {mayPlace && quoteRead.isError && (
        <InlineAlert
          tone="warning"
          action={{
            label: 'Check price again',
            loading: quoteRead.isFetching,
            onPress: () => void quoteRead.refetch(),
          }}
        >
          Could not check the price. Check it before you send the order.
        </InlineAlert>
      )}
    </>
  );
  // Even without a price, the buyer reads why the shop did not get the order, or that it may have.
  if (!mayPlace || !(quote?.approval?.can_submit || quote?.approval?.centre_missing)) return news;
  if (!isReviewed) {
    return (
      <>
        <Button block size="lg" disabled={!canSend} waitsFor={missing} onPress={() => reviewSending(true)}>
          Send order to shop
        </Button>
        {news}
      </>
    );
  }
  return (
    <PageQuestion
      title={`Send order for ${moneyText(quote.total)} to ${order.wholesaler.business_name}? No money is paid now.`}
      text={place && `Goods go to: ${place.title}`}
      yes="Yes, send order"
      no="Go back"
      disabled={!canSend}
      busy={running === 'send'}
      onYes={() => void send()}
      onNo={() => reviewSending(false)}
    />
  );
}
