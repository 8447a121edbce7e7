import { Pressable, ThemedText, TOKENS } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet } from 'react-native';

interface DrawerRowProps {
  label: string;
  /** What is chosen, on one line. */
  value: string;
  accessibilityLabel?: string;
  /** Whether the row is open, if it unfolds in place. */
  expanded?: boolean;
  onPress: () => void;
}

/** A row of the filter drawer that leads to its choices. */
export function DrawerRow({ label, value, accessibilityLabel = label, expanded, onPress }: DrawerRowProps) {
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      accessibilityValue={{ text: value }}
      aria-expanded={expanded}
      onPress={onPress}
      {...handlers}
      style={[styles.row, focusRing]}
    >
      <ThemedText style={styles.label}>{label}</ThemedText>
      <ThemedText variant="bodySmall" tone="muted" numberOfLines={1} style={styles.value}>
        {value}
      </ThemedText>
      <ThemedText tone="muted">›</ThemedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: TOKENS.touchTarget, paddingVertical: 8 },
  label: { flex: 1 },
  value: { flexShrink: 1, maxWidth: '45%', textAlign: 'right' },
});
