/*
 * Lays out category tiles in at most two columns, each with its name and number of offers on a
 * button. A press hands the tile to the caller, and a tile without a picture shows just the
 * button.
 */
import { Button, Card, DiscoveryPhoto, Grid, TOKENS } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { getBaseUrl } from '../../api/clientSession';
import type { FarmCategoryTile } from './farmCategoryPage';

interface FarmCategoriesProps {
  tiles: readonly FarmCategoryTile[];
  /**
   * Receives the whole tile, not only its id, and FarmGoodsFound passes it on as the `category` of
   * its action.
   */
  onChoose: (category: FarmCategoryTile) => void;
}

/** The parts of a category, with how much is offered in each. */
export const FarmCategories = ({ tiles, onChoose }: FarmCategoriesProps) => (
  <Grid maxColumns={2} minColumnWidth={140}>
    {tiles.map((tile) => (
      <Card key={tile.id} padding="sm" style={styles.tile}>
        {tile.image_url && (
          <DiscoveryPhoto uri={tile.image_url} baseUrl={getBaseUrl()} resizeMode="contain" style={styles.photo} />
        )}
        <Button block size="sm" variant="secondary" onPress={() => onChoose(tile)}>
          {`${tile.name} (${tile.offer_count})`}
        </Button>
      </Card>
    ))}
  </Grid>
);

/**
 * The picture is drawn with "contain", so it fits into the 88 points of height without being
 * cropped.
 */
const styles = StyleSheet.create({
  // Makes the tiles of a row equally high.
  tile: { flexGrow: 1, gap: TOKENS.space[2] },
  photo: { width: '100%', height: 88, borderRadius: TOKENS.radius.md },
});
