import { Pressable, ThemedText, TOKENS } from '@marevo/ui';
import { CataloguePhoto } from '@marevo/ui/catalogue';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet, View } from 'react-native';
import { AssetDiscoveryGroupPicture } from '../../motorsProperty/AssetDiscoveryGroupPicture';
import { type BrowseNode, nodeKey } from '../browseNodes/browseNode';
import { PER_ROW } from './paneRows';

interface NodeRowProps {
  nodes: readonly BrowseNode[];
  onOpen: (node: BrowseNode) => void;
}

/** Categories side by side. A short row leaves the rest of its places empty. */
export const NodeRow = ({ nodes, onOpen }: NodeRowProps) => (
  <View style={styles.row}>
    {nodes.map((node) => (
      <NodeTile key={nodeKey(node)} node={node} onPress={() => onOpen(node)} />
    ))}
    {nodes.length < PER_ROW && (
      <View style={{ flex: PER_ROW - nodes.length, marginLeft: GAP * (PER_ROW - 1 - nodes.length) }} />
    )}
  </View>
);

function NodeTile({ node, onPress }: { node: BrowseNode; onPress: () => void }) {
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      {...handlers}
      accessibilityRole="link"
      accessibilityLabel={node.name}
      onPress={onPress}
      style={({ pressed }) => [styles.tile, pressed && styles.pressed, focusRing]}
    >
      {node.photoId && node.assetIcon ? (
        <AssetDiscoveryGroupPicture photoId={node.photoId} icon={node.assetIcon} fill />
      ) : (
        <CataloguePhoto node={node} style={styles.picture} />
      )}
      <View style={styles.name}>
        <ThemedText variant="caption" numberOfLines={3} style={styles.centred}>
          {node.name}
        </ThemedText>
      </View>
    </Pressable>
  );
}

const GAP = 6;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: GAP },
  tile: { flex: 1, minWidth: 0, gap: 4, borderRadius: TOKENS.radius.md },
  pressed: { opacity: 0.75 },
  picture: { width: '100%', aspectRatio: 1, borderRadius: TOKENS.radius.md },
  // Reaches into the gap: on a small phone, a word such as "Development" would go on in the next line.
  name: { marginHorizontal: -GAP / 2 },
  centred: { textAlign: 'center' },
});
