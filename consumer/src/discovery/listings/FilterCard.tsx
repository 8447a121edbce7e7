/*
 * Draws the filters and sort orders offered for a list and lets the user edit them as a draft.
 * Each change goes up through onChange as a part of the pending choices, while the applied ones
 * stay as they are; the button alone hands values on through onApply. The ranges are checked again
 * at each draw, so the message and the disabled button follow the draft at once.
 */
import { Button, Card, InlineAlert, Row, Stack, ThemedText } from '@marevo/ui';
import type { ListingSearchPage } from '../../api/calls/listings';
import type { FilterDefinition, FilterValues } from '../../records/discovery/filterDefinition';
import { Chip } from '../../search/Chip';
import { readPrices } from '../filters/filterValues';
import { ListingFilter } from './ListingFilter';
import { validateListingRanges } from './listingRanges';
import type { Choices } from './listingsState';
import { shoppingSortLabel } from './shoppingSortLabel';

interface FilterCardProps {
  /** None until the first page has come. */
  offered?: Pick<ListingSearchPage, 'filters' | 'sorts'>;
  applied: Choices;
  pending: Choices;
  onChange: (change: Partial<Choices>) => void;
  onApply: (values: FilterValues) => void;
}

/** All filters and sort orders for the goods on show. They apply once the user taps "Show products". */
export function FilterCard({ offered, applied, pending, onChange, onApply }: FilterCardProps) {
  // Before the first page both lists are empty and no range can be wrong, so the button tests
  // offered as well to stay off until then.
  const filters = offered?.filters ?? [];
  const sorts = offered?.sorts ?? [];
  const problem = validateListingRanges(filters, pending.values);
  // An order that is already applied passes even if it isn't offered, so a page without sorts can
  // still apply its filters. A newly picked order must be among the offered ones.
  const hasSort = pending.sort === applied.sort || sorts.some(({ value }) => value === pending.sort);
  const renderFilter = (filter: FilterDefinition) => (
    <ListingFilter
      key={filter.key}
      filter={filter}
      values={pending.values}
      onChange={(values) => onChange({ values })}
    />
  );
  return (
    <Card testID="listings-filters">
      <Stack>
        {filters.map(renderFilter)}
        {sorts.length > 1 && (
          <Stack gap={2}>
            <ThemedText variant="subheading">Show first</ThemedText>
            <Row wrap gap={2}>
              {sorts.map(({ value, label }) => (
                <Chip
                  key={value}
                  label={shoppingSortLabel(value, label)}
                  selected={value === pending.sort}
                  onPress={() => onChange({ sort: value })}
                />
              ))}
            </Row>
          </Stack>
        )}
        {offered && filters.length === 0 && <ThemedText tone="muted">No extra choices for these products.</ThemedText>}
        {problem && <InlineAlert tone="alert">{problem}</InlineAlert>}
        <Button
          block
          disabled={!offered || problem !== undefined || !hasSort}
          onPress={() => onApply(readPrices(filters, pending.values))}
        >
          Show products
        </Button>
      </Stack>
    </Card>
  );
}
