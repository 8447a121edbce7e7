/*
 * Offers the categories that can still be added, lets the user tick one and sends the request for
 * it. Only the id is kept, in `card.choices.adding`; the category is looked up in the offered list
 * on each render, and the button appears once it is found.
 */
import { Button, Card, IntoView, Stack, ThemedText } from '@marevo/ui';
import { BusinessCategoryGrid } from '@marevo/ui/partners';
import { askToSell, changeOf } from './categoryChanges';
import { categoriesToAdd } from './categoryStatus';
import type { CategoryCard } from './useBusinessCategories';

/** Asks for the right to sell goods of one more category. */
export function AddCategory({ card }: { card: CategoryCard }) {
  const { view, choices, choose, change, running, busy } = card;
  const offered = categoriesToAdd(view);
  // Undefined if nothing is ticked or the ticked id is no longer offered. The grid then shows no
  // tick and the button is gone, even if the old id is still in `choices`.
  const adding = offered.find(({ id }) => id === choices.adding);
  return (
    <Card testID="bc-add-selling">
      <Stack gap={3}>
        <ThemedText variant="heading">Add a selling category</ThemedText>
        <ThemedText tone="muted">
          Tap what you sell, then add it. Building supplies use the same account as other goods. To sell vehicles or
          property, choose your roles above.
        </ThemedText>
        <BusinessCategoryGrid
          categories={offered}
          selected={adding ? [adding.id] : []}
          onToggle={(id) => choose({ adding: id === adding?.id ? undefined : id })}
          testID="bc-add-grid"
        />
        {adding && (
          <IntoView key={adding.id}>
            <Button
              block
              loading={running === changeOf('add', adding.id)}
              disabled={busy}
              onPress={() => void change(askToSell(view, adding.id))}
              testID="bc-request-send"
            >
              {`Add ${adding.name}`}
            </Button>
          </IntoView>
        )}
      </Stack>
    </Card>
  );
}
