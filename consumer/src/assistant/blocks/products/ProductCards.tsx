/*
 * Lists the offers of a product block under the notes that apply to them as a whole. The block is
 * turned into cards once, and those cards feed both the sponsored notice and the list. The
 * presentation value picks the heading here and is then passed on to each card.
 */
import { Stack, ThemedText } from '@marevo/ui';
import { textOf } from '../../../records/assistant/blockFields';
import { SPONSORED_DISCLOSURE } from '../../../texts/offerComparison';
import type { BlockProps } from '../BlockContext';
import { ProductCard } from './ProductCard';
import { cardsOf } from './ShopAssistantCard';

/** The offers that the assistant found. */
export function ProductCards({ block, ctx }: BlockProps) {
  const cards = cardsOf(block);
  // Spare parts get a heading and a warning to check the fit; BUILD gets a heading alone, and
  // other presentations get neither.
  const isParts = block.presentation === 'MOTORS';
  // Both notes are read as text, and an empty one is not rendered.
  const [scope, proximity] = [textOf(block.scope_note), textOf(block.proximity_note)];
  return (
    <Stack gap={3} testID="block-product-cards">
      {(isParts || block.presentation === 'BUILD') && (
        <ThemedText variant="subheading" accessibilityRole="header">
          {isParts ? 'Spare parts' : 'Building supplies'}
        </ThemedText>
      )}
      {isParts && <ThemedText>Check the part number and vehicle details before buying.</ThemedText>}
      {scope !== '' && (
        <ThemedText variant="bodySmall" tone="muted">
          {scope}
        </ThemedText>
      )}
      {proximity !== '' && (
        <ThemedText variant="bodySmall" tone="muted" testID="proximity-note">
          {proximity}
        </ThemedText>
      )}
      {cards.some(({ sponsored }) => sponsored) && (
        <ThemedText variant="bodySmall" tone="muted" testID="sponsored-disclosure">
          {SPONSORED_DISCLOSURE}
        </ThemedText>
      )}
      {cards.map((card) => (
        <ProductCard key={card.merchant_product_id} card={card} presentation={block.presentation} ctx={ctx} />
      ))}
    </Stack>
  );
}
