import { AnswerAlert, Card, Stack, ThemedText } from '@marevo/ui';
import { BusinessCategoryGrid } from '@marevo/ui/partners';
import { inTurn } from '@marevo/ui/writes';
import { useState } from 'react';
import { buyUsually, changeOf } from './categoryChanges';
import type { CategoryCard } from './useBusinessCategories';

/** The categories in which the business usually buys. The buyer can narrow the wholesale categories to them. */
export function BuyingCategories({ card: { view, change, failureOf } }: { card: CategoryCard }) {
  const { categories, buyingCategoryIds, buyingIsDefault } = view;
  // On a slow connection, the user taps several categories in a row: each shows at once, and is sent after the one
  // before.
  const [wanted, setWanted] = useState<Record<string, boolean>>({});
  /** Categories whose last tap was not saved. The page gives the reason for the newest of them only. */
  const [missed, setMissed] = useState<readonly string[]>([]);
  const unsaid = categories.filter(({ id }) => missed.includes(id) && !failureOf(changeOf('buy', id)));
  const isSelected = (id: string) => wanted[id] ?? buyingCategoryIds.includes(id);
  const toggle = async (id: string) => {
    const on = !isSelected(id);
    setWanted((now) => ({ ...now, [id]: on }));
    const isSaved = await inTurn(BuyingCategories, () => change(buyUsually(id, on)));
    setMissed((now) => [...now.filter((one) => one !== id), ...(isSaved ? [] : [id])]);
    // If the user has tapped the category again meanwhile, that choice stays: it is still to be sent.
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
