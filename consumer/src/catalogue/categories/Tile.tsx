import { ThemedText, TOKENS, useIsWide } from '@marevo/ui';
import { CataloguePhoto } from '@marevo/ui/catalogue';
import { useHighlight } from '@marevo/ui/useHighlight';
import { Pressable, StyleSheet } from 'react-native';
import type { CatalogueNode } from '../tree/CatalogueTree';

interface TileProps {
  node: CatalogueNode;
  onPress: () => void;
  /** In a shop's catalogue, whose names are never cut. */
  shop?: boolean;
  /** "button" where the tap opens no other screen. */
  role?: 'link' | 'button';
}

/** A category as a picture with its name below, three to a row on a phone. */
export function Tile({ node, onPress, shop = false, role = 'link' }: TileProps) {
  const isWide = useIsWide();
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      accessibilityRole={role}
      accessibilityLabel={node.name}
      onPress={onPress}
      {...handlers}
      style={({ pressed }) => [styles.tile, isWide && styles.wide, pressed && styles.pressed, focusRing]}
    >
      <CataloguePhoto node={node} style={styles.picture} />
      <ThemedText
        variant={shop ? 'bodySmall' : 'caption'}
        numberOfLines={shop ? undefined : 2}
        style={[styles.name, shop && styles.shopName]}
      >
        {node.name}
      </ThemedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: { width: '30%', gap: TOKENS.space[2], borderRadius: TOKENS.radius.md },
  wide: { width: 132 },
  pressed: { opacity: 0.75 },
  picture: { width: '100%', aspectRatio: 1, borderRadius: TOKENS.radius.md },
  name: { fontWeight: '600', textAlign: 'center' },
  // Two lines, so that the rows stay even.
  shopName: { minHeight: 38 },
});
