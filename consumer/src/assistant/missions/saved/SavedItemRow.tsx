/*
 * Draws one saved item with its quantity, notes and date, and a button to remove it. The item
 * holds just the product's id, so the row reads the product itself to get a name. Removing is left
 * to the parent.
 */
import { Button, Card, formatDate, Row, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { productDetailQuery } from '../../../product/productDetailQuery';
import type { SavedItem } from '../../../records/assistant/savedItem';

interface SavedItemRowProps {
  item: SavedItem;
  onRemove: () => void;
  /** This item is being removed. */
  busy?: boolean;
  /** Another item is being removed. */
  disabled?: boolean;
}

/** A product that the customer keeps for later. */
export function SavedItemRow({ item, onRemove, busy, disabled }: SavedItemRowProps) {
  const { saved_item_id: id, product_id, quantity, notes, target_purchase_date: date } = item;
  // Each row asks for its own product. Rows with the same product share one cached answer.
  const { data: detail } = useQuery(productDetailQuery(product_id));
  // Until the product is read, or if that fails, its id stands in for the name, also in the label
  // of the button.
  const name = detail?.product.name ?? product_id;
  return (
    <Card padding="sm" testID={`saved-item-${id}`}>
      <Row gap={3}>
        <Stack gap={1} style={styles.words}>
          <ThemedText variant="subheading">{name}</ThemedText>
          <ThemedText variant="bodySmall">{`Quantity: ${quantity}`}</ThemedText>
          {notes && (
            <ThemedText variant="bodySmall" tone="muted">
              {notes}
            </ThemedText>
          )}
          {date && <ThemedText variant="bodySmall">{`For: ${formatDate(date)}`}</ThemedText>}
        </Stack>
        <Button
          size="sm"
          variant="secondary"
          about={name}
          testID={`remove-saved-item-${id}`}
          loading={busy}
          disabled={disabled}
          onPress={onRemove}
        >
          Remove
        </Button>
      </Row>
    </Card>
  );
}

/**
 * Lets the words fill the row up to the button.
 */
const styles = StyleSheet.create({ words: { flex: 1 } });
