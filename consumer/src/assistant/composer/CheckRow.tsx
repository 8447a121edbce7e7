/*
 * Draws a labelled checkbox row whose state belongs to the parent. A press reports the opposite of
 * the current checked value, and the tick changes only once the parent passes the new value back.
 */
import { Icon, Pressable, ThemedText, TOKENS, tintForeground, useTheme } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet } from 'react-native';

interface CheckRowProps {
  label: string;
  checked: boolean;
  /**
   * Receives the wanted new state, not the old one.
   */
  onChange: (checked: boolean) => void;
}

/** A condition that can be ticked. */
export function CheckRow({ label, checked, onChange }: CheckRowProps) {
  const theme = useTheme();
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      aria-checked={checked}
      onPress={() => onChange(!checked)}
      {...handlers}
      style={[styles.row, focusRing]}
    >
      <Icon
        name={checked ? 'square-check' : 'square'}
        size={24}
        color={checked ? tintForeground(theme.primaryAction, theme) : theme.textMuted}
      />
      <ThemedText style={styles.label}>{label}</ThemedText>
    </Pressable>
  );
}

/**
 * The minimum height keeps the row easy to hit, and the shrinking label lets long text wrap beside
 * the icon.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: TOKENS.space[2], minHeight: TOKENS.touchTarget },
  label: { flexShrink: 1 },
});
