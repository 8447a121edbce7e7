import { StyleSheet, View } from 'react-native';
import { Icon } from '../controls/icons/Icon';
import { Pressable } from '../controls/Pressable';
import { ThemedText } from '../controls/text/ThemedText';
import { INNER_RING, useHighlight } from '../controls/useHighlight';
import { useTheme } from '../theme/ThemeProvider';
import { TOKENS } from '../theme/tokens';

interface AssistantBackBarProps {
  onBack: () => void;
  label?: string;
  testID?: string;
}

/** Stands above an assistant screen and leads back to where it was opened. */
export function AssistantBackBar({ onBack, label = 'Back', testID = 'assistant-back' }: AssistantBackBarProps) {
  const { border } = useTheme();
  const { focusRing, handlers } = useHighlight(INNER_RING);
  return (
    <View style={[styles.bar, { borderBottomColor: border }]}>
      <Pressable
        testID={testID}
        accessibilityRole="button"
        accessibilityLabel={`${label}, close Marevo AI`}
        onPress={onBack}
        {...handlers}
        style={({ pressed }) => [styles.back, pressed && styles.pressed, focusRing]}
      >
        <Icon name="chevron-left" />
        <ThemedText variant="button" numberOfLines={1} style={styles.label}>
          {label}
        </ThemedText>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', width: '100%', borderBottomWidth: StyleSheet.hairlineWidth },
  back: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: TOKENS.space[1],
    minHeight: TOKENS.touchTarget,
    maxWidth: '100%',
    paddingLeft: TOKENS.space[2],
    paddingRight: TOKENS.space[4],
  },
  pressed: { opacity: 0.7 },
  label: { flexShrink: 1 },
});
