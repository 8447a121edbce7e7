import { LongList, type Pair, pairsOf } from '@marevo/ui';
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ListingSearchRow } from '../../api/calls/listings';
import { ListingCard } from './ListingCard';

interface ListingCardsProps {
  rows: readonly ListingSearchRow[];
  /** Keep it the same from draw to draw, so that no card is drawn again for it. */
  onOpen: (listing: ListingSearchRow) => void;
}

/** Offers side by side, in pairs. */
export function ListingCards({ rows, onOpen }: ListingCardsProps) {
  const pairs = useMemo(() => pairsOf(rows), [rows]);
  return (
    <LongList rows={pairs} keyOf={keyOf} rowHeight={340} renderRow={(pair) => <CardPair {...pair} onOpen={onOpen} />} />
  );
}

const CardPair = memo(({ first, second, onOpen }: Pair<ListingSearchRow> & Pick<ListingCardsProps, 'onOpen'>) => (
  <View style={styles.pair}>
    <ListingCard listing={first} onOpen={onOpen} />
    {second ? <ListingCard listing={second} onOpen={onOpen} /> : <View style={styles.noCard} />}
  </View>
));

const keyOf = ({ first }: Pair<ListingSearchRow>) => first.merchant_product_id;

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 12 },
  // Keeps a last card without a neighbour in its column, also when the next page brings it one.
  noCard: { flexGrow: 1, flexBasis: '47%', maxWidth: 320 },
});
