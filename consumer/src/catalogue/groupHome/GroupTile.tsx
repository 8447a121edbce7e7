/*
 * Draws one tile, a picture above a centred label, and leaves to its caller what the tile says and
 * what a press does. Its width follows the screen, and the styles for pressed, disabled and
 * focused are laid over that.
 */
import { Pressable, ThemedText, TOKENS, useIsWide } from '@marevo/ui';
import { CataloguePhoto } from '@marevo/ui/catalogue';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet } from 'react-native';
import type { CatalogueNode } from '../../records/CatalogueTree';

interface GroupTileProps {
  node: CatalogueNode;
  label: string;
  /**
   * Read out in place of the visible label, so the two may differ.
   */
  spokenLabel: string;
  disabled: boolean;
  onPress: () => void;
  testID: string;
}

/** A group or category of a marketplace, two to a row on a phone. */
export function GroupTile({ node, label, spokenLabel, disabled, onPress, testID }: GroupTileProps) {
  const isWide = useIsWide();
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={spokenLabel}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      {...handlers}
      style={({ pressed }) => [
        styles.tile,
        isWide && styles.wide,
        pressed && styles.pressed,
        disabled && styles.disabled,
        focusRing,
      ]}
    >
      <CataloguePhoto node={node} style={styles.picture} />
      <ThemedText variant="subheading" style={styles.label}>
        {label}
      </ThemedText>
    </Pressable>
  );
}

/**
 * Two tiles fill 96% of a row and three wide ones 93%, which leaves room for the gaps of the grid
 * around them.
 */
const styles = StyleSheet.create({
  tile: { width: '48%', minHeight: 100, gap: TOKENS.space[2], borderRadius: TOKENS.radius.md },
  wide: { width: '31%' },
  pressed: { opacity: 0.75 },
  disabled: { opacity: 0.55 },
  picture: { width: '100%', aspectRatio: 1, borderRadius: TOKENS.radius.md },
  label: { textAlign: 'center' },
});
