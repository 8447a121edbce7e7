/*
 * Shows the way into selling as one wide button, with a second line that tells of returns when
 * there are some. The owner supplies the count and decides where a press leads.
 */
import { countOf, Icon, Pressable, ThemedText, TOKENS, useTheme } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet, View } from 'react-native';

/**
 * Where to go differs between sessions, so it comes in as a callback.
 */
interface SellSomethingProps {
  /** How many sold things come back to the customer. Some have to be collected by a day. */
  returns?: number;
  onPress: () => void;
}

/**
 * A count that hasn't arrived is treated as 0, so the button looks complete while sales are still
 * loading.
 */
export function SellSomething({ returns = 0, onPress }: SellSomethingProps) {
  const theme = useTheme();
  const { focusRing, handlers } = useHighlight();
  // Two returns give "2 returns to check". The same words serve as accessibility hint, because the
  // fixed label would otherwise hide the count from a screen reader.
  const hint = returns > 0 ? `${countOf(returns, 'return')} to check` : undefined;
  return (
    <Pressable
      {...handlers}
      accessibilityRole="button"
      accessibilityLabel="Sell something"
      accessibilityHint={hint}
      testID="home-sell"
      onPress={onPress}
      style={({ pressed }) => [
        styles.row,
        { backgroundColor: theme.elevated, borderColor: theme.border },
        pressed && styles.pressed,
        focusRing,
      ]}
    >
      <Icon name="tag" size={20} color={theme.text} />
      <View style={styles.texts}>
        <ThemedText variant="subheading">Sell something</ThemedText>
        <ThemedText variant="bodySmall" tone="muted">
          {hint ?? 'Turn what you have into money'}
        </ThemedText>
      </View>
      <Icon name="arrow-right" size={20} color={theme.textMuted} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: TOKENS.radius.lg,
  },
  pressed: { opacity: 0.8 },
  texts: { flex: 1 },
});
