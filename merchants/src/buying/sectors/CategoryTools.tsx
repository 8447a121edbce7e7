/*
 * Draws the heading and the buttons that switch the usual-only view and the category search. Both
 * are flags in the shared state, which CategoryChoice reads to decide what to list. Choosing a
 * category closes the search but leaves the usual-only view as it was.
 */
import { Button, Row, ThemedText } from '@marevo/ui';
import { useMerchantNavigation } from '../../navigation/MerchantNavigation';
import type { BrowserPart } from './BrowserPart';

/** The heading over the categories, and the other ways to choose one. */
export function CategoryTools({ state: { open }, dispatch, goods: { usualIds, isAssisted }, kind }: BrowserPart) {
  // Needed for the button to the business's own category settings, which shows only while the
  // category search is open and never for assisted buying.
  const merchant = useMerchantNavigation();
  return (
    <Row wrap gap={2}>
      <ThemedText variant="heading">Choose goods</ThemedText>
      {kind === 'ALL' && usualIds.length > 0 && (
        <Button size="sm" variant="secondary" onPress={() => dispatch({ type: 'toggled', panel: 'usualOnly' })}>
          {open.usualOnly ? 'All categories' : 'My usual categories'}
        </Button>
      )}
      {kind !== 'HEALTH' && (
        <Button
          size="sm"
          variant="secondary"
          expanded={open.categorySearch === true}
          onPress={() => dispatch({ type: 'toggled', panel: 'categorySearch' })}
        >
          {open.categorySearch ? 'Close category search' : 'Find category'}
        </Button>
      )}
      {kind === 'ALL' && !isAssisted && open.categorySearch && (
        <Button size="sm" variant="secondary" onPress={() => merchant.open('BusinessCategories', { tab: 'buying' })}>
          Choose usual categories
        </Button>
      )}
    </Row>
  );
}
