/*
 * Lays offers out two to a row in a long list, with cards sized from the measured width of the
 * grid. The parent owns the offers, the reaction to a tap and the refs by which seen cards are
 * found.
 */
import { LongList, type Pair, pairsOf } from '@marevo/ui';
import { useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { homeGridCardWidth } from '../homeSizes';
import { HomeOfferCard } from './HomeOfferCard';
import type { useGridImpressions } from './useGridImpressions';

interface OfferGridProps {
  offers: readonly DiscoveryOffer[];
  vertical: ConsumerVerticalKey;
  /**
   * Makes the ref for the frame of each card. That frame is not collapsable, because Android may
   * otherwise flatten the view away and leave nothing to measure.
   */
  cardOf: ReturnType<typeof useGridImpressions>;
  onOffer: (offer: DiscoveryOffer) => void;
}

/** Recommended offers in two columns. */
export function OfferGrid({ offers, vertical, cardOf, onOffer }: OfferGridProps) {
  const window = useWindowDimensions();
  const [measured, setMeasured] = useState(0);
  const cardWidth = homeGridCardWidth(measured || Math.max(1, window.width - 24));
  // Paired again only when the feed hands over another array. With an odd number of offers the
  // last row has no second card, which the check on `item` skips.
  const pairs = useMemo(() => pairsOf(offers), [offers]);
  return (
    <View onLayout={({ nativeEvent }) => setMeasured(nativeEvent.layout.width)}>
      <LongList
        rows={pairs}
        keyOf={keyOf}
        rowHeight={320}
        gap={8}
        renderRow={({ first, second }) => (
          <View style={styles.pair}>
            {[first, second].map(
              (item) =>
                item && (
                  <View key={item.id} ref={cardOf(item.id)} collapsable={false}>
                    <HomeOfferCard item={item} cardWidth={cardWidth} vertical={vertical} onOffer={onOffer} />
                  </View>
                ),
            )}
          </View>
        )}
      />
    </View>
  );
}

const keyOf = ({ first }: Pair<DiscoveryOffer>) => first.id;

const styles = StyleSheet.create({ pair: { flexDirection: 'row', gap: 8 } });
