/*
 * Sets the quantity and price of an earlier purchase beside today's, with a warning when the
 * product can't be copied and a way to the shop's offer when there is one.
 */
import { Button, InlineAlert, Row, Stack, ThemedText } from '@marevo/ui';
import { tradeUnitText } from '@marevo/ui/trade';
import { StyleSheet } from 'react-native';
import { moneyText } from '../../records/moneyText';
import type { ReorderPreview } from '../../records/OrderPayment';
import { GoodsPicture } from '../../shared/GoodsPicture';

interface PreviousLineProps {
  line: ReorderPreview['lines'][number];
  /** Opens the shop's offer. */
  onSee: (offerId: string) => void;
}

/** One product of an earlier order beside today's terms. */
export function PreviousLine({ line, onSee }: PreviousLineProps) {
  // Without current terms the "Today" line is left out and the warning shows. With terms whose
  // can_copy is false, both show. The button depends on the offer's id alone, so a product that
  // can't be copied may still be looked at.
  const { name, photo_url, wholesale_offer_id: offerId, previous, current } = line;
  return (
    <Row gap={3} align="flex-start">
      <GoodsPicture inWords uri={photo_url} size={64} />
      <Stack gap={1} style={styles.words}>
        <ThemedText variant="subheading">{name}</ThemedText>
        <ThemedText variant="bodySmall" tone="muted">
          {`Last time: ${previous.quantity} × ${moneyText(previous.unit_price)}`}
        </ThemedText>
        {current && (
          <ThemedText>
            {`Today: ${current.quantity} ${tradeUnitText(current.trade_unit, 'units')} × ${moneyText(current.unit_price)}`}
          </ThemedText>
        )}
        {!current?.can_copy && (
          <InlineAlert tone="warning">Not ready to copy. Stock, quantity or packaging may have changed.</InlineAlert>
        )}
        {offerId && (
          <Row>
            <Button size="sm" variant="secondary" onPress={() => onSee(offerId)}>
              See product
            </Button>
          </Row>
        )}
      </Stack>
    </Row>
  );
}

/**
 * Gives the words the width left beside the picture, so long names wrap instead of running out of
 * the row.
 */
const styles = StyleSheet.create({
  words: { flex: 1 },
});
