/*
 * Shows the filter button and, when open, the fields that narrow and sort the goods. The panel
 * keeps no state: each change goes out through onChange as a partial set of filters, which the
 * reducer merges into the present ones before returning to the first page. Amounts stay as typed
 * text, and useSectorGoods turns them into numbers for the search.
 */
import { AmountInput, Button, Card, countProblem, Select, Stack, TextInput } from '@marevo/ui';
import { TRADE_UNITS, tradeUnitText } from '@marevo/ui/trade';
import { type GoodsFilters, type GoodsSort, isNarrowed, NO_FILTERS } from './browserState';

/**
 * The owner holds both the filters and the open flag, so closing the panel loses nothing that was
 * typed.
 */
interface GoodsFilterPanelProps {
  filters: GoodsFilters;
  isOpen: boolean;
  onToggle: () => void;
  onChange: (filters: Partial<GoodsFilters>) => void;
}

/**
 * The empty value stands for no filter and must stay equal to tradeUnit in NO_FILTERS.
 */
const UNITS = [
  { value: '', label: 'Any unit' },
  ...TRADE_UNITS.map((unit) => ({ value: unit, label: tradeUnitText(unit, '') })),
];

/**
 * GoodsFound recognises the price sorts by their common beginning, price, so a renamed value would
 * lose the note about normal prices.
 */
const SORTS: { value: GoodsSort; label: string }[] = [
  { value: 'newest', label: 'Newest' },
  { value: 'price_asc', label: 'Lowest standard price' },
  { value: 'price_desc', label: 'Highest standard price' },
  { value: 'name', label: 'Name' },
];

/** Narrows and sorts the goods. */
export function GoodsFilterPanel({ filters, isOpen, onToggle, onChange }: GoodsFilterPanelProps) {
  const { tradeUnit, maxMoq, maxPrice, sort } = filters;
  return (
    <>
      <Button variant="secondary" size="sm" icon="filter" expanded={isOpen} onPress={onToggle}>
        {isOpen ? 'Hide filters' : `Filter products${isNarrowed(filters) ? ' (on)' : ''}`}
      </Button>
      {isOpen && (
        <Card>
          <Stack gap={3}>
            <Select
              label="Sold by"
              options={UNITS}
              value={tradeUnit}
              onValueChange={(unit) => onChange({ tradeUnit: unit })}
            />
            <TextInput
              label="Highest minimum set by shop"
              inputMode="numeric"
              value={maxMoq}
              error={countProblem(maxMoq)}
              onChangeText={(text) => onChange({ maxMoq: text })}
            />
            <AmountInput
              label="Highest normal price (UGX)"
              value={maxPrice}
              onChange={(typed) => onChange({ maxPrice: typed })}
            />
            <Select
              label="Sort"
              options={SORTS}
              value={sort}
              onValueChange={(chosen) => onChange({ sort: chosen as GoodsSort })}
            />
            <Button variant="secondary" onPress={() => onChange(NO_FILTERS)}>
              Clear filters
            </Button>
          </Stack>
        </Card>
      )}
    </>
  );
}
