import { Card, Divider, Stack, ThemedText } from '@marevo/ui';
import { Fragment } from 'react';
import { SellingCategoryRow } from './SellingCategoryRow';
import type { CategoryCard } from './useBusinessCategories';

/** The categories in which the business sells, or has asked to. */
export function SellingCategories({ card }: { card: CategoryCard }) {
  const asked = card.view.selling.filter(({ status }) => status !== 'NOT_REQUESTED');
  return (
    <Card testID="bc-selling">
      <Stack gap={3}>
        <ThemedText variant="heading">Your selling categories</ThemedText>
        <ThemedText tone="muted">
          Choose what you sell. You can add more categories without opening another account.
        </ThemedText>
        {asked.map((entry) => (
          <Fragment key={entry.category.id}>
            <Divider />
            <SellingCategoryRow entry={entry} card={card} />
          </Fragment>
        ))}
      </Stack>
    </Card>
  );
}
