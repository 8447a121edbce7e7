/*
 * Renders a comparison block as a verdict followed by a card for each option. The block's
 * fulfilment mode decides which total is read, whether a fee appears and how the verdict is
 * worded. Pressing a card's button sends an add_item action through ctx, with the option's own id
 * and quantity. The block's data is loosely typed, so fields pass through readers such as textOf,
 * amountOf and recordsOf on their way to the screen.
 */
import { Button, Card, formatUgx, InlineAlert, lookUp, Row, Stack, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { amountOf, recordsOf, textOf } from '../../../records/assistant/blockFields';
import { joined } from '../../../texts/joined';
import { VERDICT_COPY, VERDICT_LOWEST_PICKUP } from '../../../texts/offerComparison';
import type { OfferReason } from '../../../texts/offerReasons';
import type { BlockProps } from '../BlockContext';
import { ReasonLines } from '../ReasonLines';

/** A few offers side by side, with the one that costs least. */
export function Compare({ block, ctx }: BlockProps) {
  // Any value other than PICKUP, a missing one included, is treated as delivery.
  const isPickup = block.fulfillment === 'PICKUP';
  const code = textOf((block.verdict as { code?: unknown } | null | undefined)?.code);
  // The copy for LOWEST_TOTAL_DELIVERED is swapped for the pickup wording when the options are
  // compared by pickup total. The other codes share one table, and the alert is left out if that
  // gives nothing.
  const verdict = isPickup && code === 'LOWEST_TOTAL_DELIVERED' ? VERDICT_LOWEST_PICKUP : lookUp(VERDICT_COPY, code);
  return (
    <Stack gap={3} testID="block-compare">
      {verdict && <InlineAlert tone={code === 'NO_GOOD_OPTION' ? 'warning' : 'success'}>{verdict}</InlineAlert>}
      {recordsOf(block.options).map((option, index) => {
        const id = textOf(option.merchant_product_id);
        // The letter follows the position in the list: index 0 gives A, index 2 gives C.
        // Reordering the options changes the letters.
        const letter = String.fromCharCode('A'.charCodeAt(0) + index);
        // A null total is a valid answer and shows as "Not for delivery", whereas undefined goes
        // on to amountOf like any other value.
        const total = orNull(isPickup ? option.pickup_total : option.delivery_total);
        const fee = isPickup ? null : orNull(option.delivery_fee);
        const facts = [
          option.merchant_name,
          `${option.quantity} × ${formatUgx(amountOf(option.price))}`,
          fee !== null && `Delivery ${formatUgx(fee)}`,
        ];
        return (
          <Card key={id} testID={`option-${id}`}>
            <Stack gap={2}>
              <Row gap={3} align="flex-start" justify="space-between">
                <ThemedText variant="subheading" style={styles.name}>
                  {textOf(option.name)}
                </ThemedText>
                <ThemedText variant="subheading">{total === null ? 'Not for delivery' : formatUgx(total)}</ThemedText>
              </Row>
              <ThemedText variant="bodySmall">{joined(facts, ' · ')}</ThemedText>
              <ReasonLines
                reasons={recordsOf(option.reasons) as unknown as OfferReason[]}
                tradeOffs={recordsOf(option.trade_offs) as unknown as OfferReason[]}
              />
              <Button
                variant="secondary"
                disabled={ctx.busy}
                onPress={() => ctx.sendAction({ type: 'add_item', merchant_product_id: id, quantity: option.quantity })}
              >
                {`Choose ${letter}`}
              </Button>
            </Stack>
          </Card>
        );
      })}
    </Stack>
  );
}

/** Null says that there is none; an amount that is missing makes the whole comparison worthless. */
const orNull = (value: unknown) => (value === null ? null : amountOf(value));

/**
 * The name takes the width that the total leaves free.
 */
const styles = StyleSheet.create({ name: { flex: 1 } });
