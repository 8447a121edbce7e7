/*
 * Lists the categories of wholesale goods that match the filters, each with its number of offers.
 * One read brings the whole list, without further pages. Opening a card dispatches the category,
 * and the parent state then decides what is shown.
 */
import { Button, countOf, LongList, QueryState, ThemedText } from '@marevo/ui';
import { type Dispatch, memo } from 'react';
import { wholesaleCategories } from '../../../api/calls/businessWholesale';
import type { BusinessWholesaleCategory } from '../../../records/business/wholesale';
import { PictureCard } from '../../page/PictureCard';
import { useBusinessQuery } from '../../page/useBusinessQuery';
import type { WholesaleEvent, WholesaleSearch } from '../wholesaleState';

interface FoundCategoriesProps {
  filters: Extract<WholesaleSearch, { finds: 'categories' }>['filters'];
  dispatch: Dispatch<WholesaleEvent>;
}

export function FoundCategories({ filters, dispatch }: FoundCategoriesProps) {
  // The filters are part of the name, so results for different filters are kept apart.
  const query = useBusinessQuery({
    name: ['wholesale-categories', filters],
    read: (businessId) => wholesaleCategories(businessId, filters),
  });
  return (
    <QueryState
      query={query}
      isEmpty={hasNone}
      empty={{ compact: true, title: 'No goods here now. Try another town.' }}
    >
      {({ children }) => (
        <LongList
          rows={children}
          keyOf={categoryId}
          renderRow={(category) => <CategoryCard category={category} dispatch={dispatch} />}
          rowHeight={106}
        />
      )}
    </QueryState>
  );
}

/**
 * An empty list is a successful read, so QueryState needs this test to show the empty text instead
 * of a blank list.
 */
const hasNone = ({ children }: { children: unknown[] }) => children.length === 0;
const categoryId = ({ id }: BusinessWholesaleCategory) => id;

interface CategoryCardProps {
  category: BusinessWholesaleCategory;
  dispatch: Dispatch<WholesaleEvent>;
}

/**
 * Memoized, so a card renders again only when its category or `dispatch` changes. The event
 * carries the whole category, since the heading above the results needs its name.
 */
const CategoryCard = memo(({ category, dispatch }: CategoryCardProps) => (
  <PictureCard photo={category.image_url} title={category.name}>
    <ThemedText tone="muted">{countOf(category.offer_count, 'offer')}</ThemedText>
    <Button
      variant="secondary"
      size="sm"
      about={category.name}
      onPress={() => dispatch({ type: 'categoryOpened', category })}
    >
      Open
    </Button>
  </PictureCard>
));
