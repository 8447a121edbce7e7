import { Button, EmptyState } from '@marevo/ui';
import type { ComponentProps } from 'react';
import { healthSearchCorrection } from './healthSearchCorrection';

interface NothingMatchesProps {
  isHealth: boolean;
  q: string;
  hasFilters: boolean;
  onSearch: (text: string) => void;
  onClear: () => void;
  /** Searches for the same words where there is more to find. */
  wider?: ComponentProps<typeof EmptyState>['action'];
}

/** Says why the list is empty as far as we know, and what to try. */
export function NothingMatches({ isHealth, q, hasFilters, onSearch, onClear, wider }: NothingMatchesProps) {
  const isHealthSearch = isHealth && q !== '';
  const correction = isHealthSearch ? healthSearchCorrection(q) : null;
  const advice = isHealthSearch
    ? 'Check the name or strength on the pack, or try another town.'
    : 'Try another product or town.';
  return (
    <EmptyState
      compact
      icon="store"
      title={isHealthSearch ? 'No matching health products' : 'Nothing matches'}
      description={hasFilters ? 'Try removing your choices.' : advice}
      action={hasFilters ? { label: 'Show all matching products', onPress: onClear } : wider}
    >
      {correction && (
        <Button variant="secondary" size="sm" style={{ alignSelf: 'center' }} onPress={() => onSearch(correction)}>
          {`Search for ${correction} instead`}
        </Button>
      )}
    </EmptyState>
  );
}
