import { TOKENS } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { GroupTile } from '../../catalogue/groupHome/GroupTile';
import type { SellingNode } from '../../records/selling/SellingNode';

interface CategoryTilesProps {
  nodes: readonly SellingNode[];
  onChoose: (node: SellingNode) => void;
  disabled: boolean;
  /** Begins the identifier of each tile. */
  testID: string;
}

/** Categories to choose from, two to a row on a phone, where their names have room. */
export const CategoryTiles = ({ nodes, onChoose, disabled, testID }: CategoryTilesProps) => (
  <View style={styles.grid}>
    {nodes.map((node) => (
      <GroupTile
        key={node.id}
        node={node}
        label={node.name}
        spokenLabel={node.name}
        disabled={disabled}
        testID={`${testID}-${node.id}`}
        onPress={() => onChoose(node)}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  // The gap between two tiles, which leave 4% of each row.
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: '3.4%', rowGap: TOKENS.space[4] },
});
