/*
 * Draws one second-hand item as a card with its price, its notices and a button to remove it. The
 * data of the line decides what appears: with `motors_purchase` the condition and further rows are
 * added, and `isPartLine` brings in the check notice. The card keeps no state of its own; removal
 * goes to the caller through `onRemove`, and without that callback the button is disabled.
 */
import { Button, Card, DiscoveryPhoto, formatUgx, lookUp, Row, Stack, ThemedText, TOKENS } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import type { UsedBasketLine } from '../../api/calls/usedBasket';
import { partCheckNotice } from '../../cart/line/partNotices';
import { purchasePartRows } from '../../cart/line/purchasePartRows';
import { PART_CONDITIONS } from '../../texts/itemConditions';
import { isPartLine } from './useUsedCheckout';

interface BasketLineProps {
  line: UsedBasketLine;
  removing: boolean;
  /** Absent while the basket can't be changed. */
  onRemove?: () => void;
}

/** One thing in the second-hand basket. */
export function BasketLine({ line, removing, onRemove }: BasketLineProps) {
  // `available` and `price_changed` are looked at separately, so both notices can stand together;
  // an absent `available` counts as gone. A condition that the lookup doesn't find reads
  // "Condition not stated".
  const { title, price, photo, available, price_changed, condition, motors_purchase } = line;
  return (
    <Card>
      <Stack gap={3}>
        <Row align="flex-start">
          {photo && (
            <DiscoveryPhoto aria-hidden uri={photo} baseUrl={getApiBaseUrl()} resizeMode="cover" style={styles.photo} />
          )}
          <Stack gap={1} style={styles.texts}>
            <ThemedText variant="subheading">{title}</ThemedText>
            <ThemedText variant="numeric">{formatUgx(price ?? 0)}</ThemedText>
            {!available && <ThemedText tone="alert">No longer available</ThemedText>}
            {price_changed && <ThemedText tone="alert">Price changed. Review the current price.</ThemedText>}
            {motors_purchase && (
              <ThemedText>{lookUp(PART_CONDITIONS, condition ?? '') ?? 'Condition not stated'}</ThemedText>
            )}
            {purchasePartRows(motors_purchase).map(({ key, label, value }) => (
              <ThemedText key={key} variant="bodySmall" tone="muted">{`${label}: ${value}`}</ThemedText>
            ))}
          </Stack>
        </Row>
        {isPartLine(line) && (
          <ThemedText variant="bodySmall" tone="muted">
            {partCheckNotice()}
          </ThemedText>
        )}
        <Button variant="secondary" size="sm" about={title} loading={removing} disabled={!onRemove} onPress={onRemove}>
          Remove
        </Button>
      </Stack>
    </Card>
  );
}

/**
 * `flex: 1` gives the texts the width that the photo leaves, so a long title wraps beside it.
 */
const styles = StyleSheet.create({
  photo: { width: 76, height: 76, borderRadius: TOKENS.radius.md },
  texts: { flex: 1 },
});
