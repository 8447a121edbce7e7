/*
 * Offers price and stock limits for the last search, folded behind a button until needed. The
 * fields hold the text as typed; it is parsed on each render, and applying builds one refine
 * action for the parent. The component stays mounted when the panel closes, which is what
 * preserves the limits.
 */
import { AmountInput, Button, Card, Row, Stack, ThemedText, typedAmount } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ShopAssistantAction } from '../../records/assistant/ShopAssistantMessage';
import { CheckRow } from './CheckRow';

interface RefinePanelProps {
  query: string;
  /** How many results the customer saw. */
  previousCount: number | null;
  /**
   * Blocks Apply but not typing or closing, so limits can be prepared while an answer is on its
   * way.
   */
  busy: boolean;
  onRefine: (action: ShopAssistantAction) => void;
}

/** Narrows the last search by price and stock. */
export function RefinePanel({ query, previousCount, busy, onRefine }: RefinePanelProps) {
  // The state hooks stand above the early return for the closed panel, because React needs the
  // same hooks on each render.
  const [isOpen, setOpen] = useState(false);
  const [lowest, setLowest] = useState('');
  const [highest, setHighest] = useState('');
  const [inStock, setInStock] = useState(false);

  if (!isOpen) {
    return (
      <Button
        size="sm"
        variant="secondary"
        icon="sliders"
        accessibilityLabel={`Refine results for ${query}`}
        onPress={() => setOpen(true)}
        style={styles.opener}
      >
        Refine results
      </Button>
    );
  }
  // Undefined marks text that is no usable amount and disables Apply. An empty field has to stay
  // allowed, since either limit may be left out.
  const [least, most] = [lowest, highest].map((typed) => typedAmount(typed));
  const apply = () => {
    // Closes the panel: it would stand between the message box and the new results. Its limits stay for the next time.
    setOpen(false);
    // Unset limits are left out of the action altogether. With a minimum of 5000, no maximum and
    // the box ticked, it carries min_price 5000 and available_only true but no max_price. The
    // count is compared with null so that 0 earlier results are still reported.
    onRefine({
      type: 'refine',
      query,
      ...(least && { min_price: Number(least) }),
      ...(most && { max_price: Number(most) }),
      ...(inStock && { available_only: true }),
      ...(previousCount !== null && { previous_count: previousCount }),
    });
  };
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading" accessibilityRole="header">{`Refine “${query}”`}</ThemedText>
        <Row gap={2} align="flex-start">
          <View style={styles.field}>
            <AmountInput label="Min price (UGX)" value={lowest} onChange={setLowest} />
          </View>
          <View style={styles.field}>
            <AmountInput label="Max price (UGX)" value={highest} onChange={setHighest} />
          </View>
        </Row>
        <CheckRow label="Only confirmed in stock" checked={inStock} onChange={setInStock} />
        <Row gap={2}>
          <Button disabled={busy || least === undefined || most === undefined} onPress={apply}>
            Apply
          </Button>
          <Button variant="secondary" onPress={() => setOpen(false)}>
            Close
          </Button>
        </Row>
      </Stack>
    </Card>
  );
}

const styles = StyleSheet.create({ opener: { alignSelf: 'flex-start' }, field: { flex: 1 } });
