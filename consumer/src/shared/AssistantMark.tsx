import { Icon, tintBackground, tintForeground, useTheme } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';

/** Stands where a conversation with the assistant has not begun. */
export function AssistantMark({ testID }: { testID?: string }) {
  const theme = useTheme();
  const accent = theme.chromeAccent ?? theme.primaryAction;
  return (
    <View style={styles.place}>
      <View
        accessible
        accessibilityRole="image"
        accessibilityLabel="Marevo AI"
        testID={testID}
        style={[styles.mark, { backgroundColor: tintBackground(accent, theme, 14) }]}
      >
        <Icon name="assistant" size={36} color={tintForeground(accent, theme)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  mark: { width: 80, height: 80, borderRadius: 40, alignItems: 'center', justifyContent: 'center' },
});
