/*
 * Lays the found products out in pairs and opens the pressed one, passing on the marketplace it
 * was found in.
 */
import { TilePairs } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { View } from 'react-native';
import type { FoundProduct } from '../../api/calls/search';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { openFoundProduct } from '../openFoundProduct';
import { ProductTile } from './ProductTile';

interface ProductTilesProps {
  products: readonly FoundProduct[];
  presentation: ConsumerVerticalKey;
}

/** Products side by side. */
export function ProductTiles({ products, presentation }: ProductTilesProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  // Stays the same function until the navigation or marketplace changes, so redraws do not hand
  // `TilePairs` a new renderer.
  const renderTile = useCallback(
    (product: FoundProduct) => (
      <ProductTile product={product} onOpen={() => openFoundProduct(navigation, product, presentation)} />
    ),
    [navigation, presentation],
  );
  return (
    <View testID="search-results">
      <TilePairs rows={products} keyOf={keyOf} height={380} renderTile={renderTile} />
    </View>
  );
}

/**
 * Defined outside the component, so it is the same function at each draw.
 */
const keyOf = ({ product_id }: FoundProduct) => product_id;
