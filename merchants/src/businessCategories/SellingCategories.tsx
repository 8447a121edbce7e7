import { Card, Divider, IntoView, Stack, ThemedText } from '@marevo/ui';
import { Fragment } from 'react';
import { changeOf } from './categoryChanges';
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
        {asked.map((entry) => {
          const row = <SellingCategoryRow entry={entry} card={card} />;
          return (
            <Fragment key={entry.category.id}>
              <Divider />
              {/* Scrolls to the category that was just added: the button for it stands at the end of the page. */}
              {card.isDone(changeOf('add', entry.category.id)) ? <IntoView>{row}</IntoView> : row}
            </Fragment>
          );
        })}
      </Stack>
    </Card>
  );
}
