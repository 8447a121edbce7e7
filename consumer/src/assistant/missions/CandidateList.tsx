/*
 * Lists a mission's saved or hidden products, each with one button that moves it. The candidates
 * bring only ids to this list; names and prices come from the cards this device has seen. The
 * owner does the write and reports it back through running.
 */
import { Button, formatUgx, Row, Stack, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { type SeenCard, useSeenCards } from '../../product/seenCards';
import type { MissionCandidate } from '../../records/assistant/mission';
import { joined } from '../../texts/joined';

interface CandidateListProps {
  heading: 'Saved' | 'Hidden';
  candidates: MissionCandidate[];
  /** What the button of each row does. */
  action: 'Hide' | 'Unhide';
  /** The offer that is being changed. */
  running?: string;
  /**
   * Gets the same merchant product id that running is compared with, so the pressed row can show
   * that it is loading.
   */
  onAct: (merchantProductId: string) => void;
}

/** The products that a mission remembers in one of its two lists. */
export function CandidateList({ heading, candidates, action, running, onAct }: CandidateListProps) {
  const seen = useSeenCards();
  return (
    <Stack gap={2}>
      <ThemedText variant="subheading" accessibilityRole="header">{`${heading} (${candidates.length})`}</ThemedText>
      {candidates.map(({ merchant_product_id: id }) => {
        // Also given to the button as about, so that equal buttons can be told apart by their
        // product.
        const text = candidateText(seen.get(id));
        return (
          <Row key={id} gap={3} testID={`candidate-${id}`}>
            <ThemedText variant="bodySmall" style={styles.words}>
              {text}
            </ThemedText>
            <Button
              size="sm"
              variant="secondary"
              about={text}
              loading={running === id}
              disabled={running !== undefined}
              onPress={() => onAct(id)}
            >
              {action}
            </Button>
          </Row>
        );
      })}
    </Stack>
  );
}

function candidateText(card: SeenCard | undefined): string {
  // A product never seen here still gets its row, so that it can be hidden or unhidden all the
  // same.
  if (!card) return 'Item (details are not available on this device)';
  return joined([card.name, formatUgx(card.price), card.merchant_name], ' · ');
}

const styles = StyleSheet.create({ words: { flex: 1 } });
