/*
 * Lays out a block of results: title, scope, cards, notes and a button to the market's own search.
 * The caller brings the words and a function that draws one card, while the frame reads the cards
 * from the block and decides which title and which optional lines appear.
 */
import { Button, Stack, ThemedText } from '@marevo/ui';
import type { ReactNode } from 'react';
import { recordsOf } from '../../../records/assistant/blockFields';
import type { ShopAssistantBlock } from '../../../records/assistant/ShopAssistantMessage';
import { blockTestId } from '../blockTestId';

/**
 * Of eight cards the first six are drawn. The `more` line follows the block's own flag, not this
 * cut.
 */
const MOST_CARDS = 6;

interface ResultsFrameProps {
  block: ShopAssistantBlock;
  titles: { failed: string; found: string; none: string };
  /** Says where the assistant has searched. */
  scope?: string;
  /** Says that there may be more than is shown. */
  more: string;
  closing?: string;
  /** Leads to the market's own search. */
  action?: { label: string; disabled?: boolean; onPress: () => void };
  /**
   * Called for each card by map, so the element it returns must carry its own key.
   */
  children: (card: Record<string, unknown>) => ReactNode;
}

/** What all results of other markets share. */
export function ResultsFrame({ block, titles, scope, more, closing, action, children }: ResultsFrameProps) {
  const cards = recordsOf(block.cards).slice(0, MOST_CARDS);
  // Failure is asked first: a failed search without cards must not read as if nothing matched.
  const title = block.failed ? titles.failed : cards.length > 0 ? titles.found : titles.none;
  return (
    <Stack gap={3} testID={blockTestId(block)}>
      <ThemedText variant="subheading" accessibilityRole="header">
        {title}
      </ThemedText>
      {scope && (
        <ThemedText variant="bodySmall" tone="muted">
          {scope}
        </ThemedText>
      )}
      {cards.map(children)}
      {Boolean(block.more) && <ThemedText variant="bodySmall">{more}</ThemedText>}
      {closing && (
        <ThemedText variant="bodySmall" tone="muted">
          {closing}
        </ThemedText>
      )}
      {action && (
        <Button variant="secondary" disabled={action.disabled} onPress={action.onPress}>
          {action.label}
        </Button>
      )}
    </Stack>
  );
}
