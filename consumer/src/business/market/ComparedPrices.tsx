/*
 * Lists the given cards below each other, each with its title and one line of facts, and leaves
 * emptying the list to the parent.
 */
import { Button, Card, Stack, ThemedText } from '@marevo/ui';
import type { BusinessMarketCard } from '../../records/business/marketplace';
import { foundPrice } from './foundPrice';

interface ComparedPricesProps {
  /**
   * The note stands in where a card has no seller, and empty parts are dropped before joining, so
   * a card with neither shows its price without a trailing dot.
   */
  cards: readonly BusinessMarketCard[];
  onClear: () => void;
}

/** The prices of a few things beside each other. */
export const ComparedPrices = ({ cards, onClear }: ComparedPricesProps) => (
  <Card>
    <Stack gap={3}>
      <ThemedText variant="heading">Compare prices</ThemedText>
      <ThemedText variant="bodySmall" tone="muted">
        Check size, condition, options and delivery before deciding.
      </ThemedText>
      {cards.map((card) => (
        <Stack key={card.id} gap={1}>
          <ThemedText variant="subheading">{card.title}</ThemedText>
          <ThemedText>{[foundPrice(card), card.seller || card.note].filter(Boolean).join(' · ')}</ThemedText>
        </Stack>
      ))}
      <Button block variant="secondary" onPress={onClear}>
        Clear comparison
      </Button>
    </Stack>
  </Card>
);
