/*
 * Draws one option value as a radio button and keeps no choice of its own. The parent says what is
 * selected and acts on the tap. `missing` alone decides the unavailable look, the caption and the
 * reason in the spoken label, and it blocks presses just as `busy` does.
 */
import { Pressable, Text, ThemedText, TOKENS, TYPE, useTheme } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet } from 'react-native';

interface VariantChipProps {
  /** What the value belongs to, such as "Colour". */
  dimension: string;
  value: string;
  selected: boolean;
  /** Why the value can't be chosen. */
  missing?: string;
  /** Nothing can be chosen just now. */
  busy: boolean;
  /**
   * Not called for the chip that is already selected.
   */
  onPress: () => void;
}

/** One colour or size, struck through if it can't be had. */
export function VariantChip({ dimension, value, selected, missing, busy, onPress }: VariantChipProps) {
  const { text, surface, border } = useTheme();
  const { focusRing, handlers } = useHighlight();
  // Compared with undefined, so even an empty reason marks the value as missing.
  const isMissing = missing !== undefined;
  // Later styles win over earlier ones, so the missing look must follow the border colours, and
  // the focus ring comes last. A selected chip swaps the theme's text and surface colours.
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={`${dimension} ${value}${isMissing ? ` (${missing})` : ''}`}
      aria-checked={selected}
      disabled={isMissing || busy}
      onPress={selected ? undefined : onPress}
      {...handlers}
      style={[
        styles.chip,
        selected ? { backgroundColor: text, borderColor: text } : { borderColor: border },
        isMissing && styles.missing,
        focusRing,
      ]}
    >
      <Text style={[TYPE.label, { color: selected ? surface : text }, isMissing && styles.struck]}>{value}</Text>
      {isMissing && (
        <ThemedText variant="caption" tone="muted">
          {missing}
        </ThemedText>
      )}
    </Pressable>
  );
}

/**
 * The minimum width and height keep a short value such as "6" large enough to tap.
 */
const styles = StyleSheet.create({
  chip: {
    minHeight: TOKENS.touchTarget,
    minWidth: TOKENS.touchTarget,
    maxWidth: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: TOKENS.radius.md,
  },
  missing: { borderStyle: 'dashed', opacity: 0.55 },
  struck: { textDecorationLine: 'line-through' },
});
