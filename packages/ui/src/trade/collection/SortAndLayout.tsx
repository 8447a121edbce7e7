import { Button } from '../../controls/buttons/Button';
import { Select } from '../../controls/inputs/Select';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import type { CollectionSort } from './collectionPage';
import type { SellerList } from './useSellerCollection';

const SORTS: { value: CollectionSort; label: string }[] = [
  { value: 'newest', label: 'Recently changed' },
  { value: 'name', label: 'Name A-Z' },
  { value: 'price-asc', label: 'Price: low to high' },
  { value: 'price-desc', label: 'Price: high to low' },
];

const LAYOUTS = [
  { layout: 'grid', label: 'Grid' },
  { layout: 'list', label: 'List' },
] as const;

export const SortAndLayout = ({ list: { state, dispatch } }: { list: SellerList }) => (
  <Stack gap={2}>
    <Select
      label="Sort"
      options={SORTS}
      value={state.sort}
      onValueChange={(sort) => dispatch({ type: 'sorted', sort: sort as CollectionSort })}
      testID="collection-sort"
    />
    <Row gap={2}>
      {LAYOUTS.map(({ layout, label }) => (
        <Button
          key={layout}
          size="sm"
          icon={layout}
          variant={layout === state.layout ? 'primary' : 'secondary'}
          selected={layout === state.layout}
          onPress={() => dispatch({ type: 'laidOut', layout })}
          testID={`collection-view-${layout}`}
        >
          {label}
        </Button>
      ))}
    </Row>
  </Stack>
);
