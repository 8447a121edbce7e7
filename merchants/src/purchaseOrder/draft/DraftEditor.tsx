/*
 * Lays out the page of a draft order from goods through place and total to approval and sending.
 * One call of useDraft supplies the draft that the sections share, so what one section changes
 * through it can show in the others. DraftApproval alone also gets onRefresh directly, to call
 * when it is done.
 */
import { Card, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { moneyText } from '../../records/moneyText';
import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { DraftApproval } from './DraftApproval';
import { DraftGoods } from './DraftGoods';
import { DraftPlace } from './DraftPlace';
import { SendDraft } from './SendDraft';
import { type Draft, useDraft } from './useDraft';

export interface DraftEditorProps {
  order: WholesalePurchaseOrder;
  /** Reads the order and the lists of orders again. */
  onRefresh: () => unknown;
  disabled: boolean;
}

/** Where the buyer checks goods, price and delivery, and sends the order. */
export function DraftEditor(props: DraftEditorProps) {
  const draft = useDraft(props);
  return (
    <>
      <DraftGoods draft={draft} />
      <DraftPlace draft={draft} />
      <DraftTotal draft={draft} />
      <DraftApproval draft={draft} onDone={props.onRefresh} />
      <SendDraft draft={draft} />
    </>
  );
}

/** What a draft costs with delivery, and when it is to be paid. */
function DraftTotal({ draft: { order, quote, isPriced } }: { draft: Draft }) {
  // No card shows until there is a quote. A quote may be there while isPriced is false: its total
  // then stays on screen in a muted tone, above "Checking the new total…". A quote without a total
  // asks for delivery first, so moneyText never gets an empty total here.
  if (!quote) return null;
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="heading">Your total</ThemedText>
        {!quote.meets_minimum_order_value && (
          <InlineAlert tone="alert">{`Smallest shop order: ${moneyText(quote.minimum_order_value)}.`}</InlineAlert>
        )}
        <ThemedText variant="title" accessibilityRole="text" tone={isPriced ? 'default' : 'muted'}>
          {quote.total ? moneyText(quote.total) : 'Choose delivery first'}
        </ThemedText>
        <ThemedText tone="muted">{isPriced ? 'Pay after the shop accepts.' : 'Checking the new total…'}</ThemedText>
        {!quote.within_payment_limit && (
          <ThemedText tone="muted">{`Pay by card for orders above ${moneyText(order.payment_limit)}.`}</ThemedText>
        )}
      </Stack>
    </Card>
  );
}
