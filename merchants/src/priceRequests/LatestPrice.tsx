import { formatDeadline, Stack, ThemedText } from '@marevo/ui';
import { moneyText } from '../records/moneyText';
import type { PriceQuote } from '../records/PriceRequest';

/** Who made the latest price, and what it is. */
export const LatestPrice = ({ quote: { by, valid_until, goods_total, terms } }: { quote: PriceQuote }) => (
  <Stack gap={1}>
    <ThemedText tone="muted">
      {`${by === 'BUYER' ? 'Buyer’s price' : 'Shop’s price'} · valid until ${formatDeadline(valid_until)}`}
    </ThemedText>
    <ThemedText variant="title" accessibilityRole="text">
      {moneyText(goods_total)}
    </ThemedText>
    {terms && <ThemedText>{terms}</ThemedText>}
  </Stack>
);
