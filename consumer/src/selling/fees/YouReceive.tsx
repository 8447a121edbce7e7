/*
 * Shows a seller the price, the platform fee and what remains, or nothing if there is no fee or no
 * positive price.
 */
import { Card, formatUgx, Stack, ThemedText } from '@marevo/ui';

interface YouReceiveProps {
  price: number | string;
  /** What Marevo keeps of the price. */
  percent?: number | null;
  sellerPaysDelivery: boolean;
}

/** What a sale brings its seller. */
export function YouReceive({ price, percent, sellerPaysDelivery }: YouReceiveProps) {
  const asked = Number(price);
  // An empty price becomes 0 and text that is no number becomes NaN, and both end here.
  if (!percent || !Number.isFinite(asked) || asked <= 0) return null;
  // Rounds the fee down to two decimals. For 999 at 7.5 percent, 7492.5 becomes 7492 and then
  // 74.92, which leaves 924.08.
  const fee = Math.floor(asked * percent) / 100;
  const less = sellerPaysDelivery ? ', less the delivery fee you cover (shown when it sells)' : '';
  return (
    <Card testID="c2c-you-receive">
      <Stack gap={2}>
        <ThemedText>{`Price: ${formatUgx(asked)}`}</ThemedText>
        <ThemedText>{`Marevo platform fee (${percent}%): ${formatUgx(fee)}`}</ThemedText>
        <ThemedText variant="subheading">{`You receive: ${formatUgx(asked - fee)}${less}`}</ThemedText>
        <ThemedText variant="bodySmall" tone="muted">
          Listing is free. The buyer pays nothing extra for the platform fee. If the buyer returns the item, you may
          still owe the fee.
        </ThemedText>
      </Stack>
    </Card>
  );
}
