/*
 * Turns the state of the listing read into what the buyer sees: placeholders, cards, an empty
 * notice, an error or a waiting line. The flags come from the list hook, and the page passes the
 * search and its count so that FoundInView can tell one search from the next. One error element is
 * built once and placed according to what failed. Tapping a card opens its listing.
 */
import { EmptyState, FoundInView, KeptLine, LoadError, Row, Skeleton, TilePairs, TOKENS } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';
import type { UsedListingSummary } from '../../api/calls/secondhand';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { MoreFound } from '../../search/MoreFound';
import { useFindIt } from '../../search/useFindIt';
import { UsedCard } from './UsedCard';
import type { UsedChoices } from './usedSearch';
import type { UsedListings } from './useUsedListings';

interface UsedResultsProps {
  list: UsedListings;
  choices: UsedChoices;
  categoryId?: string;
  /** How often "Search" was tapped. */
  searches: number;
  /** Something is being chosen above the list. */
  isChoosing?: boolean;
}

/** What was found, or why there is nothing. */
export function UsedResults({ list, choices, categoryId, searches, isChoosing }: UsedResultsProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  // Kept stable between renders, so that TilePairs is not handed a new render function each time.
  const renderCard = useCallback(
    (listing: UsedListingSummary) => (
      <UsedCard
        listing={listing}
        onPress={() => navigation.navigate('UsedListing', { listingId: listing.listing_id })}
      />
    ),
    [navigation],
  );
  const { q, cityId } = choices;
  const hasRows = list.rows.length > 0;
  // No rows is not enough to say that nothing was found. While offline or still reading the list
  // is not settled, and the empty notice stays away.
  const isEmpty = !hasRows && list.isSettled;
  // This element has three possible places: above the cards when rows exist and no further page is
  // missing, in place of the cards when there are none, and in MoreFound, which gets it together
  // with the list.
  const problem = list.error && (
    <LoadError
      testID="used-error"
      title={list.isMoreMissing ? "Couldn't load more items" : "Couldn't load items"}
      error={list.error}
      onRetry={list.tryAgain}
      retrying={list.isReading}
      compact={hasRows}
    />
  );
  // A missing further page is left out here, since its error belongs at the end of the list.
  const hasFailed = !!problem && !hasRows && !list.isMoreMissing;
  return (
    <>
      {hasRows && !list.isMoreMissing && problem}
      {list.isLoading && (
        <Row wrap aria-busy>
          {['1', '2', '3', '4'].map((one) => (
            <Skeleton key={one} width={156} height={220} radius={TOKENS.radius.lg} />
          ))}
        </Row>
      )}
      <FoundInView
        search={q || categoryId ? `${q} ${categoryId} ${cityId} ${searches}` : undefined}
        isFound={isEmpty || hasRows || hasFailed}
        isEmpty={!hasRows}
        isChoosing={isChoosing}
      >
        {hasFailed && problem}
        {isEmpty && <NothingFound {...choices} />}
        {hasRows && <TilePairs rows={list.rows} keyOf={keyOf} renderTile={renderCard} height={300} />}
      </FoundInView>
      <MoreFound list={list} problem={problem} label="Show more items" />
      <KeptLine>{list.isWaiting && 'Waiting for a connection.'}</KeptLine>
    </>
  );
}

/**
 * Fits as a key because the hook has already removed repeated listing ids.
 */
const keyOf = ({ listing_id }: UsedListingSummary) => listing_id;

function NothingFound({ q, condition, maxPrice }: UsedChoices) {
  // Called before the filters are looked at, because a hook has to run on every render.
  const findIt = useFindIt(q, 'C2C');
  // With a filter on, the filter may be the reason for the empty list, so clearing it is advised
  // and the findIt action is held back.
  const isFiltered = condition !== undefined || maxPrice !== undefined;
  const unfiltered = q ? 'Try another word.' : 'Pick a category, or check back soon.';
  return (
    <EmptyState
      compact
      icon="search"
      title={q ? `No used items matched "${q}".` : 'No used items yet'}
      description={isFiltered ? 'Try clearing your filters.' : unfiltered}
      action={q && !isFiltered ? findIt : undefined}
      style={styles.nothing}
    />
  );
}

// Low enough to come into view together with the search box, for another word.
const styles = StyleSheet.create({ nothing: { marginTop: -TOKENS.space[3], paddingVertical: 0 } });
