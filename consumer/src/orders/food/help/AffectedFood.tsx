import { Button, Stack, ThemedText } from '@marevo/ui';
import type { FoodReportDraft } from './useFoodReport';

/** The dishes that a problem concerns. */
export const AffectedFood = ({ draft, busy }: { draft: FoodReportDraft; busy: boolean }) => (
  <Stack gap={2}>
    <ThemedText variant="subheading">Which food has a problem?</ThemedText>
    {draft.lineItems.map(({ order_line_item_id: id, quantity, product_name, food_choices }) => {
      const isChosen = draft.itemIds.includes(id);
      return (
        <Stack key={id} gap={1}>
          <Button
            block
            size="lg"
            variant={isChosen ? 'primary' : 'secondary'}
            selected={isChosen}
            disabled={busy}
            onPress={() => draft.toggleItem(id)}
          >
            {`${isChosen ? '✓ ' : ''}${quantity} × ${product_name || 'Food item'}`}
          </Button>
          {food_choices?.map((choice) => (
            <ThemedText key={choice} variant="caption" tone="muted">
              {choice}
            </ThemedText>
          ))}
        </Stack>
      );
    })}
    {draft.lineItems.length === 0 && <ThemedText>Food details are not available. Contact Marevo below.</ThemedText>}
  </Stack>
);
