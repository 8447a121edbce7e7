/*
 * Offers fixed price limits and item conditions as chips. It keeps no choice itself: a tap reports
 * one changed field through onChange, and the chosen chip follows from the values passed back in.
 */
import { Button, Card, formatUgx, Row, Stack, ThemedText } from '@marevo/ui';
import { View } from 'react-native';
import { Chip } from '../../search/Chip';
import { ITEM_CONDITION_LABEL, ITEM_CONDITIONS } from '../../texts/itemConditions';
import type { UsedChoices } from './usedSearch';

/**
 * undefined stands for no limit and comes first, as "Any price".
 */
const BUDGETS = [undefined, 50_000, 100_000, 250_000, 500_000, 1_000_000];

/**
 * undefined again means no restriction, and its chip reads "All".
 */
const CONDITIONS = [undefined, ...ITEM_CONDITIONS];

interface UsedFiltersProps {
  choices: UsedChoices;
  /**
   * A chip sends its field even when the value is undefined, because that is what removes the
   * filter from the route.
   */
  onChange: (change: Partial<UsedChoices>) => void;
  /** Removes both filters. */
  onClear: () => void;
}

/** Narrows the list by price and condition. */
export const UsedFilters = ({ choices: { condition, maxPrice }, onChange, onClear }: UsedFiltersProps) => (
  <Card>
    <Stack gap={4}>
      <Stack gap={2}>
        <ThemedText variant="subheading" accessibilityRole="header">
          Maximum price
        </ThemedText>
        <Row wrap gap={2}>
          {BUDGETS.map((budget) => {
            const text = budget === undefined ? 'Any price' : formatUgx(budget);
            // With no maxPrice, undefined equals undefined and "Any price" is chosen. A limit from
            // the route that is not in BUDGETS, say 240,000, marks no chip although it still
            // narrows the list.
            const isChosen = budget === maxPrice;
            // The tick goes into the visible label alone. The chosen 250,000 shows "UGX 250,000
            // ✓", while its name stays "Up to UGX 250,000".
            return (
              <Chip
                key={text}
                label={isChosen ? `${text} ✓` : text}
                name={budget === undefined ? text : `Up to ${text}`}
                selected={isChosen}
                onPress={() => onChange({ maxPrice: budget })}
              />
            );
          })}
        </Row>
      </Stack>
      <Stack gap={2}>
        <ThemedText variant="subheading" accessibilityRole="header">
          Item condition
        </ThemedText>
        <View accessibilityRole="tablist" accessibilityLabel="Condition">
          <Row wrap gap={2}>
            {CONDITIONS.map((one) => (
              <Chip
                key={one ?? ''}
                role="tab"
                label={one ? (ITEM_CONDITION_LABEL[one] ?? one) : 'All'}
                selected={one === condition}
                onPress={() => onChange({ condition: one })}
              />
            ))}
          </Row>
        </View>
      </Stack>
      <Button variant="secondary" size="sm" onPress={onClear}>
        Clear filters
      </Button>
    </Stack>
  </Card>
);
