import { Button, EmptyState } from '@marevo/ui';
import { healthSearchCorrection } from './healthSearchCorrection';

interface NothingMatchesProps {
  isHealth: boolean;
  q: string;
  hasFilters: boolean;
  onSearch: (text: string) => void;
  onClear: () => void;
  /** Only where one category was searched. */
  onAllCategories?: () => void;
}

/** Says why the list is empty as far as we know, and what to try. */
export function NothingMatches({ isHealth, q, hasFilters, onSearch, onClear, onAllCategories }: NothingMatchesProps) {
  const isHealthSearch = isHealth && q !== '';
  const correction = isHealthSearch ? healthSearchCorrection(q) : null;
  const advice = isHealthSearch
    ? 'Check the name or strength on the pack, or try another town.'
    : 'Try another product or town.';
  const everywhere = onAllCategories && { label: 'Search all categories', onPress: onAllCategories };
  return (
    <EmptyState
      compact
      icon="store"
      title={isHealthSearch ? 'No matching health products' : 'Nothing matches'}
      description={hasFilters ? 'Try removing your choices.' : advice}
      action={hasFilters ? { label: 'Show all matching products', onPress: onClear } : everywhere}
    >
      {correction && (
        <Button variant="secondary" size="sm" style={{ alignSelf: 'center' }} onPress={() => onSearch(correction)}>
          {`Search for ${correction} instead`}
        </Button>
      )}
    </EmptyState>
  );
}
