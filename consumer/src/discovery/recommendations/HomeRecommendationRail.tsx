/*
 * Draws a horizontal row of offer cards for one marketplace, with a heading and a link to the full
 * list. The feed is read only while the device is online and the screen is in front. Scrolling
 * near the end and pressing the last tile both ask the feed for its next page, and the feed
 * ignores a request it cannot take at that moment. To learn what was seen, the impressions hook
 * needs both the outer frame and the callbacks spread into the list.
 */
import { Pressable, Text, ThemedText, TOKENS, TYPE, tintForeground, useTheme } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import type { VerticalEntry } from '../../verticals/verticals';
import { homeCardWidth } from '../homeSizes';
import { HomeOfferCard } from './HomeOfferCard';
import { MoreInRail } from './MoreInRail';
import { useRailImpressions } from './useRailImpressions';
import { useRecommendations } from './useRecommendations';

interface HomeRecommendationRailProps {
  vertical: Pick<VerticalEntry, 'key' | 'name'>;
  online: boolean;
  /** Whether its screen is in front. */
  focused: boolean;
  scope: string;
  /** Called by "See all". */
  onOpen: () => void;
  /** Keep it the same from draw to draw, so that no card is drawn again for it. */
  onOffer: (offer: DiscoveryOffer) => void;
}

/** A row of offers from one marketplace. It shows nothing at all unless what it has is current. */
export function HomeRecommendationRail({
  vertical: { key, name },
  online,
  focused,
  scope,
  onOpen,
  onOffer,
}: HomeRecommendationRailProps) {
  const window = useWindowDimensions();
  const [measured, setMeasured] = useState(0);
  const feed = useRecommendations({ scope, vertical: key, surface: 'rail', enabled: online && focused });
  const isShown = feed.isActive && feed.offers.length > 0;
  // Runs before the early return, since React needs the same hooks on every draw. While the rail
  // is hidden it gets false and keeps no timer.
  const impressions = useRailImpressions(isShown);
  if (!isShown) return null;

  // `measured` is 0 until the first layout, so the window stands in for it: a window 390 wide
  // passes 366 on. The lower bound of 1 keeps the width positive.
  const cardWidth = homeCardWidth(measured || Math.max(1, window.width - 24));
  return (
    <View
      ref={impressions.frame}
      testID={`home-recommendations-${key}`}
      style={styles.rail}
      onLayout={({ nativeEvent }) => setMeasured(nativeEvent.layout.width)}
    >
      <View style={styles.head}>
        <View style={styles.titles}>
          <ThemedText variant="heading">{name}</ThemedText>
          <ThemedText variant="bodySmall" tone="muted">
            {feed.intro}
          </ThemedText>
        </View>
        <SeeAll name={name} onPress={onOpen} />
      </View>
      <FlatList
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        data={feed.offers}
        keyExtractor={keyOf}
        renderItem={({ item }) => <HomeOfferCard item={item} cardWidth={cardWidth} vertical={key} onOffer={onOffer} />}
        extraData={cardWidth}
        contentContainerStyle={styles.cards}
        initialNumToRender={4}
        maxToRenderPerBatch={4}
        windowSize={5}
        onEndReached={feed.loadMore}
        onEndReachedThreshold={0.4}
        ListFooterComponent={feed.hasMore ? <MoreInRail query={feed.query} onPress={feed.loadMore} /> : null}
        {...impressions.list}
      />
    </View>
  );
}

/**
 * Defined outside the component, so the list gets the same function on every draw. The feed holds
 * each id once, which keeps the keys unique.
 */
const keyOf = ({ id }: DiscoveryOffer) => id;

/**
 * The visible text is the same on every rail, so the accessibility label adds the marketplace name
 * to tell the links apart.
 */
function SeeAll({ name, onPress }: { name: string; onPress: () => void }) {
  const theme = useTheme();
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      {...handlers}
      accessibilityRole="link"
      accessibilityLabel={`See all ${name}`}
      onPress={onPress}
      style={[styles.seeAll, focusRing]}
    >
      <Text style={[TYPE.label, { color: tintForeground(theme.primaryAction, theme) }]}>See all ›</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  rail: { gap: TOKENS.space[2] },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  titles: { flex: 1 },
  seeAll: { minHeight: 48, justifyContent: 'center' },
  cards: { gap: 8 },
});
