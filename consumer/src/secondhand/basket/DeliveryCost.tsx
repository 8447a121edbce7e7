import { Card, failureOf, formatUgx, LoadError, Stack, ThemedText } from '@marevo/ui';
import type { UsedQuote } from '../../api/calls/usedBasket';
import type { UsedCheckout } from './useUsedCheckout';

/** What the things cost with their delivery. */
export function DeliveryCost({ checkout: { quote, isReady, isOffered } }: { checkout: UsedCheckout }) {
  if (quote.isFetching) return <ThemedText tone="muted">Checking delivery cost…</ThemedText>;
  // The last price is for a place that can't be chosen any more.
  if (!isOffered) return null;
  if (quote.isError) return <LoadError compact {...failureOf(quote)} title="Couldn't check delivery cost" />;
  if (!quote.data || !isReady) return null;
  const { parts, total, note } = quote.data;
  return (
    <Card>
      <Stack gap={2}>
        {parts?.map((part, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the parts have no id, and a new answer draws them anew
          <ThemedText key={index}>{partText(part)}</ThemedText>
        ))}
        <ThemedText variant="title">{`Total: ${formatUgx(total ?? 0)}`}</ThemedText>
        {note && <ThemedText tone="muted">{note}</ThemedText>}
      </Stack>
    </Card>
  );
}

function partText({
  items,
  item_total,
  delivery_fee,
  seller_covers_delivery,
}: NonNullable<UsedQuote['parts']>[number]) {
  const delivery = seller_covers_delivery ? 'covered by the seller' : formatUgx(delivery_fee ?? 0);
  return `${items?.[0]?.title || 'Item'}: ${formatUgx(item_total ?? 0)} · delivery ${delivery}`;
}
