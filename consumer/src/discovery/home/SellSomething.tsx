import { Icon, Pressable, ThemedText, TOKENS, useTheme } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet, View } from 'react-native';

export function SellSomething({ onPress }: { onPress: () => void }) {
  const theme = useTheme();
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      {...handlers}
      accessibilityRole="button"
      accessibilityLabel="Sell something"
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
          Turn what you have into money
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
