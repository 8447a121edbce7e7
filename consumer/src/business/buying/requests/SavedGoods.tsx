/*
 * Lists what was saved with a request: a heading, the recorded price, how long it is valid, and
 * the lines of goods. Details that the snapshot lacks are left out, so an empty snapshot still
 * gives the heading "Saved goods".
 */
import { formatDeadline, formatMoneyText, Stack, ThemedText } from '@marevo/ui';
import type { BuyingSourceSnapshot } from '../../../records/business/buying';

/** The goods and prices on which a request is based. */
export function SavedGoods({ snapshot }: { snapshot: BuyingSourceSnapshot }) {
  // The heading is the first of title, name and number that isn't empty. A line with seller A,
  // title Rice, quantity 3, unit box and 12 pieces reads "A — Rice · 3 box (12 in each)"; without
  // seller, unit and pieces it is "Rice · 3 units".
  const { title, name, number, goodsTotal, expiresAt, lines } = snapshot;
  return (
    <Stack gap={2}>
      <Stack gap={1}>
        <ThemedText variant="label">{title || name || number || 'Saved goods'}</ThemedText>
        {goodsTotal ? <ThemedText>{`Price recorded for goods: ${formatMoneyText(goodsTotal)}`}</ThemedText> : null}
        {expiresAt ? <ThemedText tone="muted">{`Price valid until ${formatDeadline(expiresAt)}`}</ThemedText> : null}
      </Stack>
      {lines?.map(({ sellerName, unit, unitPrice, unitsPerTradeUnit: pieces, ...line }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the lines of a snapshot never change, and have no names
        <Stack key={index} gap={0}>
          <ThemedText variant="bodySmall">
            {`${sellerName ? `${sellerName} — ` : ''}${line.title} · ${line.quantity} ${unit || 'units'}${pieces ? ` (${pieces} in each)` : ''}`}
          </ThemedText>
          {unitPrice ? (
            <ThemedText variant="bodySmall" tone="muted">
              {`${formatMoneyText(unitPrice)} per selling unit`}
            </ThemedText>
          ) : null}
        </Stack>
      ))}
    </Stack>
  );
}
