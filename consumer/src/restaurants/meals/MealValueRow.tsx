/*
 * Draws one value as a pressable row and leaves the choosing to its parent: `chosen` comes in and
 * a press goes out. The mark, a wider border and the checked state all follow `chosen`, so the
 * choice doesn't rest on colour alone.
 */
import { Pressable, ThemedText, TOKENS, useTheme } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet, View } from 'react-native';

interface MealValueRowProps {
  name: string;
  /** What it adds to the price, such as "UGX 3,000". */
  extra?: string;
  /**
   * Changes what assistive technology announces; the marks look the same for both roles.
   */
  role: 'radio' | 'checkbox';
  chosen: boolean;
  disabled: boolean;
  onPress: () => void;
  testID: string;
}

/** One value of a meal option. */
export function MealValueRow({ name, extra, role, chosen, disabled, onPress, testID }: MealValueRowProps) {
  const { text, border, surface } = useTheme();
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      testID={testID}
      accessibilityRole={role}
      accessibilityLabel={`${name}, ${extra ? `add ${extra}` : 'no extra charge'}`}
      aria-checked={chosen}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      {...handlers}
      style={[
        styles.row,
        { backgroundColor: surface, borderColor: chosen ? text : border },
        chosen && styles.chosen,
        disabled && styles.disabled,
        focusRing,
      ]}
    >
      <ThemedText variant="heading" accessibilityRole="none" style={styles.mark}>
        {chosen ? '✓' : '○'}
      </ThemedText>
      <View style={styles.texts}>
        <ThemedText variant="subheading">{name}</ThemedText>
        <ThemedText variant="bodySmall" tone="muted">
          {extra ? `+ ${extra}` : 'No extra charge'}
        </ThemedText>
      </View>
    </Pressable>
  );
}

/**
 * Border and padding together take 9 above and below (1 + 8, or 2 + 7 when chosen) and 13 at each
 * side (1 + 12, or 2 + 11). Change `row` and `chosen` together, or the row will shift when
 * pressed.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: TOKENS.space[3],
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: TOKENS.radius.lg,
  },
  // The wider border takes its pixel from the padding, so the texts stay in place.
  chosen: { borderWidth: 2, paddingVertical: 7, paddingHorizontal: 11 },
  disabled: { opacity: 0.5 },
  mark: { width: 20, textAlign: 'center' },
  texts: { flex: 1 },
});
