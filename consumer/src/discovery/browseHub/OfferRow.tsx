import { StyleSheet, View } from 'react-native';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { ResultCard } from '../categoryResults/ResultCard';
import { PER_ROW } from './paneRows';

interface OfferRowProps {
  offers: readonly DiscoveryOffer[];
  /** The width of the row; 0 until it is known. */
  width: number;
  vertical: ConsumerVerticalKey;
  onOffer: (offer: DiscoveryOffer) => void;
}

const GAP = 6;

/** Small cards side by side. */
export function OfferRow({ offers, width, vertical, onOffer }: OfferRowProps) {
  const cardWidth = Math.floor((width - (PER_ROW - 1) * GAP) / PER_ROW);
  if (cardWidth <= 0) return null;
  return (
    <View style={styles.row}>
      {offers.map((item) => (
        <ResultCard
          key={item.id}
          item={item}
          mode="grid"
          compact
          width={cardWidth}
          vertical={vertical}
          onOffer={onOffer}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: GAP } });
