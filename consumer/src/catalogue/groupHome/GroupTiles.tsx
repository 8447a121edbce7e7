import { TapShield, TOKENS } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { CatalogueNode } from '../../records/CatalogueTree';
import type { GroupMarketplace, TilePlace } from './GroupMarketplace';
import { GroupTile } from './GroupTile';

interface GroupTilesProps {
  marketplace: GroupMarketplace;
  nodes: readonly CatalogueNode[];
  place: TilePlace;
  navigation: ConsumerNavigation;
}

/** The groups of a marketplace or the categories of one, each leading to its page or its goods. */
export function GroupTiles({ marketplace, nodes, place, navigation }: GroupTilesProps) {
  const { route, presentation, labelOf, spokenLabelOf, destinationOf } = marketplace;
  const name = route.toLowerCase();
  const open = (node: CatalogueNode) => {
    const destination = destinationOf(node, place);
    if (destination.kind === 'group') navigation.push(route, { groupId: destination.groupId });
    if (destination.kind === 'listings') {
      const { categoryId, title } = destination;
      navigation.navigate('Listings', { categoryId, title, presentation });
    }
  };
  return (
    <View testID={`${name}-category-grid`} style={styles.grid}>
      {nodes.map((node) => (
        <GroupTile
          key={node.id}
          node={node}
          label={labelOf(node)}
          spokenLabel={spokenLabelOf(node)}
          disabled={destinationOf(node, place).kind === 'connect'}
          onPress={() => open(node)}
          testID={`${name}-category-${node.id}`}
        />
      ))}
      {/* When the server's groups replace the built-in ones, a tap on the old group must not open a new one. */}
      <TapShield key={nodes.map(({ id }) => id).join(' ')} />
    </View>
  );
}

const styles = StyleSheet.create({
  // What the widths of the tiles leave of each row.
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: '3.4%', rowGap: TOKENS.space[4] },
});
