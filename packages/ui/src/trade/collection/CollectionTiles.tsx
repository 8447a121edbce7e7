import { StyleSheet, View } from 'react-native';
import { CategoryPicture } from '../../catalogue/CategoryPicture';
import { StoreCategoryGrid } from '../../catalogue/StoreCategoryGrid';
import { Icon } from '../../controls/icons/Icon';
import { Pressable } from '../../controls/Pressable';
import { ThemedText } from '../../controls/text/ThemedText';
import { useHighlight } from '../../controls/useHighlight';
import { countOf } from '../../format/countOf';
import { DiscoveryPhoto } from '../../media/DiscoveryPhoto';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';
import type { CollectionTile } from './collectionPage';
import type { SellerList } from './useSellerCollection';

const labelOf = ({ name, count }: Pick<CollectionTile, 'name' | 'count'>) => `${name}, ${countOf(count, 'item')}`;

/** The categories below the open one. */
export function CollectionTiles({ list }: { list: SellerList }) {
  const { tiles, contextKey, isSimple, bulk, browse, resolveImage } = list;
  const colors = useTheme();
  if (tiles.length === 0) return null;
  const open = (node: string) => browse({ type: 'categoryOpened', node });
  if (contextKey === 'STORE' || isSimple) {
    return (
      <StoreCategoryGrid
        tiles={tiles.map(({ categoryImage, image, ...tile }) => ({
          ...tile,
          image: categoryImage ?? (isSimple ? image : undefined),
        }))}
        colors={colors}
        disabled={bulk.isBusy}
        resolveImage={(reference) => resolveImage?.(reference) ?? reference}
        fallback={<Icon name="grid" size={32} color={colors.textMuted} />}
        onOpen={open}
        accessibilityLabel={labelOf}
        testID="collection-tiles"
        tileTestIDPrefix="collection-tile-"
      />
    );
  }
  return (
    <View testID="collection-tiles" style={styles.tiles}>
      {tiles.map((tile) => (
        <PlainTile key={tile.id} tile={tile} list={list} onPress={() => open(tile.id)} />
      ))}
    </View>
  );
}

interface PlainTileProps {
  tile: CollectionTile;
  list: SellerList;
  onPress: () => void;
}

function PlainTile({ tile, list: { contextKey, tileNoun, resolveImage }, onPress }: PlainTileProps) {
  const { elevated, border, neutralBg, textMuted } = useTheme();
  const { focusRing, handlers } = useHighlight();
  const { id, name, count, image, categoryImage } = tile;
  const showsCategory = contextKey === 'OFFERS' || contextKey === 'C2C';
  const icon = !showsCategory && tileNoun === 'section' ? 'menu' : 'grid';
  const nothing = (
    <View style={styles.picture}>
      <Icon name={icon} size={28} color={textMuted} />
    </View>
  );
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={labelOf(tile)}
      onPress={onPress}
      testID={`collection-tile-${id}`}
      {...handlers}
      style={({ pressed }) => [
        styles.tile,
        { backgroundColor: elevated, borderColor: border },
        pressed && styles.pale,
        focusRing,
      ]}
    >
      <View style={{ backgroundColor: neutralBg }}>
        {showsCategory ? (
          <CategoryPicture
            node={{ id, image_url: categoryImage }}
            resolveUri={resolveImage && ((path) => resolveImage(path) ?? path)}
            fallback={nothing}
            style={styles.picture}
          />
        ) : (
          <DiscoveryPhoto
            uri={image && (resolveImage?.(image) ?? image)}
            resizeMode="cover"
            accessible={false}
            style={styles.picture}
            fallback={nothing}
          />
        )}
      </View>
      <View style={styles.words}>
        <ThemedText variant="label" numberOfLines={2}>
          {name}
        </ThemedText>
        <ThemedText variant="caption" tone="muted">
          {count}
        </ThemedText>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: TOKENS.space[3] },
  tile: { width: 150, borderWidth: 1, borderRadius: TOKENS.radius.md, overflow: 'hidden' },
  pale: { opacity: 0.6 },
  picture: { width: '100%', height: 84, alignItems: 'center', justifyContent: 'center' },
  words: { padding: TOKENS.space[2], gap: 2 },
});
