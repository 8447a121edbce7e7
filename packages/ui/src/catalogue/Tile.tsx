import { StyleSheet } from 'react-native';
import { Pressable } from '../controls/Pressable';
import { FittingText } from '../controls/text/FittingText';
import { ThemedText } from '../controls/text/ThemedText';
import { useHighlight } from '../controls/useHighlight';
import { useIsWide } from '../surroundings/breakpoints';
import { TOKENS } from '../theme/tokens';
import type { CatalogueNode } from './CatalogueNode';
import { CataloguePhoto } from './CataloguePhoto';

interface TileProps {
  node: CatalogueNode;
  onPress: () => void;
  /** In a shop's catalogue, whose names are never cut. */
  shop?: boolean;
  /** "button" if the tap opens no other screen. */
  role?: 'link' | 'button';
  /** Says why the category is empty. Its picture is then paler. */
  emptyNote?: string;
}

/** A category as a picture with its name below, three to a row on a phone. */
export function Tile({ node, onPress, shop = false, role = 'link', emptyNote }: TileProps) {
  const isWide = useIsWide();
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      accessibilityRole={role}
      accessibilityLabel={node.name}
      onPress={onPress}
      {...handlers}
      style={({ pressed }) => [styles.tile, isWide && styles.wide, pressed && styles.pale, focusRing]}
    >
      <CataloguePhoto node={node} style={[styles.picture, emptyNote !== undefined && styles.pale]} />
      <FittingText
        variant={shop ? 'bodySmall' : 'caption'}
        numberOfLines={shop ? undefined : 2}
        style={[styles.name, shop && styles.shopName]}
      >
        {node.name}
      </FittingText>
      {emptyNote && (
        <ThemedText variant="caption" tone="muted" style={styles.name}>
          {emptyNote}
        </ThemedText>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: { width: '30%', gap: TOKENS.space[2], borderRadius: TOKENS.radius.md },
  wide: { width: 132 },
  pale: { opacity: 0.75 },
  picture: { width: '100%', aspectRatio: 1, borderRadius: TOKENS.radius.md },
  name: { fontWeight: '600', textAlign: 'center' },
  // Two lines, so that the rows stay even.
  shopName: { minHeight: 38 },
});
