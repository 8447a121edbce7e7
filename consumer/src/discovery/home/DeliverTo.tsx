import { Icon, Pressable, ThemedText, useTheme } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet } from 'react-native';

/** Says where orders go, and leads to the customer's places. */
export function DeliverTo({ label, onPress }: { label: string; onPress: () => void }) {
  const theme = useTheme();
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      {...handlers}
      accessibilityRole="link"
      accessibilityLabel={label}
      testID="home-shopping-location"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed, focusRing]}
    >
      <Icon name="location" size={18} color={theme.text} />
      <ThemedText variant="label" numberOfLines={1} style={styles.label}>
        {label}
      </ThemedText>
      <ThemedText variant="label">⌄</ThemedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    maxWidth: '100%',
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    // The row is higher than its text, so that it is easy to tap.
    marginTop: -8,
    marginBottom: -12,
  },
  pressed: { opacity: 0.8 },
  label: { flexShrink: 1 },
});
