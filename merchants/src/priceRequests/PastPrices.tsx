/*
 * Lists a request's earlier prices behind a toggle that starts closed.
 */
import { formatDate, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { moneyText } from '../records/moneyText';
import type { PriceQuote } from '../records/PriceRequest';
import { PanelToggle } from '../shared/PanelToggle';

/** Every price but the latest, newest first. */
export function PastPrices({ quotes }: { quotes: readonly PriceQuote[] }) {
  const [isOpen, setIsOpen] = useState(false);
  // A single quote is the latest one, which LatestPrice shows, so there is nothing past to list.
  if (quotes.length < 2) return null;
  // Quotes arrive oldest first: from A, B, C the slice drops C and the list reads B, A. The slice
  // is also a copy, so reversing it leaves the caller's array in order.
  return (
    <Stack gap={2}>
      <PanelToggle isOpen={isOpen} onToggle={() => setIsOpen(!isOpen)} labels={['Past prices', 'Hide past prices']} />
      {isOpen &&
        quotes
          .slice(0, -1)
          .reverse()
          .map(({ quote_id, by, goods_total, valid_until }) => (
            <ThemedText key={quote_id} tone="muted">
              {[by === 'BUYER' ? 'Buyer' : 'Shop', moneyText(goods_total), formatDate(valid_until)].join(' · ')}
            </ThemedText>
          ))}
    </Stack>
  );
}
