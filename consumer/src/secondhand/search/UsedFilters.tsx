import { Button, Card, formatUgx, Row, Stack, Tabs, ThemedText } from '@marevo/ui';
import { Chip } from '../../search/Chip';
import { ITEM_CONDITION_LABEL, ITEM_CONDITIONS } from '../../texts/itemConditions';
import type { UsedChoices } from './usedSearch';

const BUDGETS = [undefined, 50_000, 100_000, 250_000, 500_000, 1_000_000];

const CONDITION_TABS = [
  { key: 'ALL', label: 'All' },
  ...ITEM_CONDITIONS.map((key) => ({ key, label: ITEM_CONDITION_LABEL[key] ?? key })),
];

interface UsedFiltersProps {
  choices: UsedChoices;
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
            const isChosen = budget === maxPrice;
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
        <Tabs
          variant="pill"
          accessibilityLabel="Condition"
          tabs={CONDITION_TABS}
          active={condition ?? 'ALL'}
          onChange={(key) => onChange({ condition: key === 'ALL' ? undefined : key })}
        />
      </Stack>
      <Button variant="secondary" size="sm" onPress={onClear}>
        Clear filters
      </Button>
    </Stack>
  </Card>
);
