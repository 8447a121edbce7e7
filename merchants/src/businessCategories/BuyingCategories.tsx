import { AnswerAlert, Card, Stack, ThemedText } from '@marevo/ui';
import { BusinessCategoryGrid } from '@marevo/ui/partners';
import { inTurn } from '@marevo/ui/writes';
import { useState } from 'react';
import { buyUsually, changeOf } from './categoryChanges';
import type { CategoryCard } from './useBusinessCategories';

/** The categories to which the goods to buy are narrowed first. */
export function BuyingCategories({ card: { view, change, failureOf } }: { card: CategoryCard }) {
  const { categories, buyingCategoryIds, buyingIsDefault } = view;
  // Several are tapped in a row on a slow connection: each shows at once, and is sent when the one before is saved.
  const [wanted, setWanted] = useState<Record<string, boolean>>({});
  /** Those whose last tap was in vain. The page says why of the last one alone. */
  const [missed, setMissed] = useState<readonly string[]>([]);
  const unsaid = categories.filter(({ id }) => missed.includes(id) && !failureOf(changeOf('buy', id)));
  const isSelected = (id: string) => wanted[id] ?? buyingCategoryIds.includes(id);
  const toggle = async (id: string) => {
    const on = !isSelected(id);
    setWanted((now) => ({ ...now, [id]: on }));
    const isSaved = await inTurn(BuyingCategories, () => change(buyUsually(id, on)));
    setMissed((now) => [...now.filter((one) => one !== id), ...(isSaved ? [] : [id])]);
    // Tapped again meanwhile, it still waits for that.
    setWanted(({ [id]: latest, ...others }) => (latest === !on ? { ...others, [id]: latest } : others));
  };
  return (
    <Card testID="bc-buying">
      <Stack gap={3}>
        <ThemedText variant="heading">Wholesale buying categories</ThemedText>
        <ThemedText tone="muted">
          {buyingIsDefault && 'Wholesale opens on your selling categories. '}
          Tap a category to add or remove it. Buying in a category does not need, and does not give, approval to sell in
          it. Wholesaler rules (verified buyers, minimum orders, prices) still apply.
        </ThemedText>
        <BusinessCategoryGrid
          categories={categories.filter(({ b2b }) => b2b)}
          selected={categories.flatMap(({ id }) => (isSelected(id) ? [id] : []))}
          onToggle={(id) => void toggle(id)}
          testID="bc-buying-grid"
        />
        {unsaid.length > 0 && (
          <AnswerAlert tone="alert" title="Not saved">
            {unsaid.map(({ name }) => name).join(', ')}
          </AnswerAlert>
        )}
      </Stack>
    </Card>
  );
}
