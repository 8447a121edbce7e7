/*
 * Shows one noticed habit in words, with its evidence and a button to remove it. The item gives a
 * product id, the id gives the product's name through a query, and the name completes the
 * headline.
 */
import { Button, Card, Row, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { productDetailQuery } from '../../product/productDetailQuery';
import type { MemoryItem } from '../../records/assistant/memory';
import { MEMORY_COPY } from '../../texts/assistantTexts';
import { inferredEvidenceText, inferredLabelText, productOf } from './inferredTexts';

interface InferredRowProps {
  item: MemoryItem;
  isNew: boolean;
  onRemove: () => void;
  /** Nothing can be removed now. */
  busy: boolean;
  /** This habit is being removed. */
  isRemoving?: boolean;
}

/** A habit that the assistant noticed from orders. */
export function InferredRow({ item, isNew, onRemove, busy, isRemoving }: InferredRowProps) {
  // For example 'sugar:3' under TYPICAL_QUANTITY gives 'sugar'; a habit about a merchant gives ''.
  const productId = productOf(item);
  // A hook can't be skipped, so the query is switched off when there is no product to look up.
  const { data: detail } = useQuery({ ...productDetailQuery(productId), enabled: productId !== '' });
  // Until the name is there it is undefined, and the text falls back to its default: 'You usually
  // buy 3 of this product' becomes 'You usually buy 3 of Sugar 1 kg'.
  const headline = inferredLabelText(item.label, item.value, detail?.product.name);
  return (
    <Card padding="sm">
      <Row gap={3}>
        <Stack gap={1} style={styles.words}>
          <ThemedText variant="subheading">{isNew ? `${headline}  ·  ${MEMORY_COPY.newMarker}` : headline}</ThemedText>
          <ThemedText variant="bodySmall">{inferredEvidenceText(item.label, item.evidence)}</ThemedText>
          <ThemedText variant="caption" tone="muted">
            {MEMORY_COPY.removeNote}
          </ThemedText>
        </Stack>
        <Button size="sm" variant="secondary" about={headline} loading={isRemoving} disabled={busy} onPress={onRemove}>
          Remove
        </Button>
      </Row>
    </Card>
  );
}

const styles = StyleSheet.create({ words: { flex: 1 } });
