/*
 * Draws the offers in a FlatList and brings the customer back to the offer reached before the list
 * was built anew. The place belongs to the parent, so it outlasts this component. While the list
 * is still on its way there, reports of visible offers are ignored, or they would overwrite the
 * target. A change of content size starts the scrolling, a failed jump goes near and leaves the
 * rest to the next size change, and a drag by the customer ends it.
 */
import { ASSISTANT_FAB_CLEARANCE, scrollAgain, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { type RefObject, useCallback, useEffectEvent, useRef } from 'react';
import { FlatList, StyleSheet, type ViewToken } from 'react-native';
import type { BrowseSelection } from '../../api/calls/browse';
import { BROWSE_CART_CLEARANCE } from '../../cart/browseCart/browseCart';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { openScreen } from '../../navigation/openScreen';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import { homeOfferRoute } from '../discoveryOffer';
import { MoreOffers } from '../MoreOffers';
import { reportSponsoredTap } from '../reportOfferTap';
import { ResultCard } from './ResultCard';
import { type ResultsLayout, resultCardWidth, resultSpace } from './resultSizes';
import type { CategoryResults } from './useCategoryResults';

interface ResultsListProps {
  list: RefObject<FlatList<DiscoveryOffer> | null>;
  /** The index of the first offer on screen. The list starts there, and keeps it up to date. */
  firstVisible: RefObject<number>;
  results: CategoryResults;
  scope: BrowseSelection;
  layout: ResultsLayout;
  embedded: boolean;
  /** The width of the view; 0 until it is known. */
  viewWidth: number;
}

/** The offers in one or two columns. Give it another key for another layout. */
export function ResultsList({ list, firstVisible, results, scope, layout, embedded, viewWidth }: ResultsListProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  const { offers, query, showMore } = results;
  // FlatList does not allow its number of columns to change while mounted, hence the new key for
  // each layout.
  const columns = layout === 'grid' ? 2 : 1;
  const { side, between } = resultSpace(embedded);
  const cardWidth = resultCardWidth(viewWidth, layout, embedded);

  // An offer without a route is ignored and not reported. Otherwise the report goes out before the
  // screen opens.
  const open = useCallback(
    (offer: DiscoveryOffer) => {
      const target = homeOfferRoute(offer);
      if (!target) return;
      reportSponsoredTap(offer);
      openScreen(navigation, target);
    },
    [navigation],
  );

  // At index 0 there is nothing to go back to, so the list counts as in place from the start.
  const isInPlace = useRef(firstVisible.current === 0);
  const stopScrolling = useRef<() => void>(undefined);
  // Repeated calls see the present offers, not those from when the scrolling began. FlatList
  // counts rows here: offer 7 in two columns is in row 3. If only 5 offers are left, the place is
  // limited to 4, which is row 2.
  const scrollTo = useEffectEvent((place: number) => {
    if (offers.length === 0) return;
    const index = Math.floor(Math.min(place, offers.length - 1) / columns);
    list.current?.scrollToIndex({ index, animated: false });
  });
  // Runs at every change of content size, but the flag lets it act once per attempt. The place is
  // copied first, because notePlace may write to firstVisible as soon as the flag is set.
  const goToPlace = () => {
    if (isInPlace.current || offers.length === 0) return;
    isInPlace.current = true;
    const place = firstVisible.current;
    stopScrolling.current?.();
    stopScrolling.current = scrollAgain(() => scrollTo(place));
  };
  // The cards on the way are not drawn yet: the list scrolls to about the right place, and on once more are drawn.
  const goNear = ({ index, averageItemLength }: { index: number; averageItemLength: number }) => {
    // Lets the next change of content size try again, and keeps this halfway point from being
    // noted. The index is a row: row 10 at an average of 240 gives an offset of 2400.
    isInPlace.current = false;
    list.current?.scrollToOffset({ offset: index * averageItemLength, animated: false });
  };
  // The customer's own drag wins over the way back, and from here on the place is noted again.
  const stay = () => {
    stopScrolling.current?.();
    isInPlace.current = true;
  };
  // FlatList does not accept a different onViewableItemsChanged while mounted, so this function
  // must stay the same one.
  const notePlace = useCallback(
    ({ viewableItems }: { viewableItems: ViewToken[] }) => {
      const places = viewableItems.flatMap(({ index }) => index ?? []);
      // Without the length check, an empty report would store Infinity, the minimum of nothing.
      if (isInPlace.current && places.length > 0) firstVisible.current = Math.min(...places);
    },
    [firstVisible],
  );

  // Stands after all hooks, which must run on each render. At width 0 the cards would come out 1
  // wide.
  if (viewWidth === 0) return null;
  return (
    <FlatList
      ref={list}
      data={offers}
      keyExtractor={keyOf}
      numColumns={columns}
      renderItem={({ item }) => (
        <ResultCard
          item={item}
          mode={layout}
          width={cardWidth}
          vertical={scope.vertical}
          compact={embedded}
          onOffer={open}
        />
      )}
      extraData={cardWidth}
      columnWrapperStyle={columns > 1 && { gap: between }}
      contentContainerStyle={[styles.content, { paddingHorizontal: side }]}
      keyboardShouldPersistTaps="handled"
      initialNumToRender={8}
      maxToRenderPerBatch={8}
      windowSize={7}
      onEndReached={showMore}
      onEndReachedThreshold={0.6}
      onContentSizeChange={goToPlace}
      onScrollToIndexFailed={goNear}
      onScrollBeginDrag={stay}
      viewabilityConfig={VIEWABLE}
      onViewableItemsChanged={notePlace}
      ListEmptyComponent={
        query.hasNextPage ? null : <ThemedText tone="muted">No eligible offers in this category.</ThemedText>
      }
      ListFooterComponent={
        query.hasNextPage ? <MoreOffers query={query} onPress={showMore} style={styles.more} /> : null
      }
    />
  );
}

const keyOf = ({ id }: DiscoveryOffer) => id;

/**
 * Kept outside the component because FlatList refuses a changed viewability configuration. An
 * offer counts as visible once 30 percent of it shows.
 */
const VIEWABLE = { itemVisiblePercentThreshold: 30 };

const styles = StyleSheet.create({
  content: { gap: 8, paddingBottom: ASSISTANT_FAB_CLEARANCE + BROWSE_CART_CLEARANCE + 16 },
  more: { alignSelf: 'center' },
});
