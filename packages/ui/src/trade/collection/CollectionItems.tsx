import { useCallback, useDeferredValue, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { TOKENS } from '../../theme/tokens';
import { CollectionRow } from './CollectionRow';
import type { CollectionItem } from './collectionPage';
import type { SellerList } from './useSellerCollection';

/** The items of one page. */
export function CollectionItems({ list }: { list: SellerList }) {
  const { page, state, dispatch, isTileView, isSimple, bulk, online, read, resolveImage } = list;
  const { chosen, isAllChosen, layout } = state;
  const isLarge = useWindowDimensions().fontScale > 1.3;
  // The screen passes a new `onOpen` each time it is drawn. The rows need not be drawn again for that.
  const onOpen = useRef(list.onOpen);
  onOpen.current = list.onOpen;
  const open = useCallback((item: CollectionItem) => onOpen.current(item), []);
  const choose = useCallback((id: string) => dispatch({ type: 'itemToggled', id }), [dispatch]);

  // The rows are drawn later, so that a seller who types on need not wait for them after each letter.
  const shown = page && !isTileView ? list.view : undefined;
  const isLater = useDeferredValue(shown) !== shown;
  if (!page || isTileView || isLater || page.items.length === 0) return null;
  const stockSeen = read.isError ? 'unknown' : online ? 'now' : 'before';
  return (
    <View testID={`collection-${layout}`} style={layout === 'grid' && styles.grid}>
      {page.items.map((item) => (
        <CollectionRow
          key={item.id}
          item={item}
          image={item.image && resolveImage ? resolveImage(item.image) : item.image}
          isLarge={isLarge}
          layout={layout}
          isSimple={isSimple}
          stockSeen={stockSeen}
          isChosen={bulk.isOn && (isAllChosen || chosen.includes(item.id))}
          mayChoose={bulk.isOn ? !isAllChosen && !bulk.isBusy : undefined}
          onChoose={choose}
          onOpen={open}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap', gap: TOKENS.space[3] } });
