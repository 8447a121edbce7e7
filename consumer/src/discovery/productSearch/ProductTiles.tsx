import { LongList } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { memo, useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FoundProduct } from '../../api/calls/search';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { openFoundProduct } from '../openFoundProduct';
import { type Pair, pairsOf } from '../pairsOf';
import { ProductTile } from './ProductTile';

interface ProductTilesProps {
  products: readonly FoundProduct[];
  presentation: ConsumerVerticalKey;
}

/** Products side by side, in pairs. */
export function ProductTiles({ products, presentation }: ProductTilesProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  const pairs = useMemo(() => pairsOf(products), [products]);
  const open = useCallback(
    (product: FoundProduct) => openFoundProduct(navigation, product, presentation),
    [navigation, presentation],
  );
  return (
    <View testID="search-results">
      <LongList rows={pairs} keyOf={keyOf} rowHeight={380} renderRow={(pair) => <TilePair {...pair} onOpen={open} />} />
    </View>
  );
}

interface TilePairProps extends Pair<FoundProduct> {
  onOpen: (product: FoundProduct) => void;
}

const TilePair = memo(({ first, second, onOpen }: TilePairProps) => (
  <View style={styles.pair}>
    <ProductTile key={first.product_id} product={first} onOpen={onOpen} />
    {second ? <ProductTile key={second.product_id} product={second} onOpen={onOpen} /> : <View style={styles.rest} />}
  </View>
));

const keyOf = ({ first }: Pair<FoundProduct>) => first.product_id;

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  // A last tile on its own is as wide as the others.
  rest: { flexGrow: 1, flexBasis: 156, maxWidth: 260 },
});
