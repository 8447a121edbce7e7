import { StyleSheet } from 'react-native';
import { BusyMark } from '../../../controls/buttons/BusyMark';
import { Icon } from '../../../controls/icons/Icon';
import { Pressable } from '../../../controls/Pressable';
import { ThemedText } from '../../../controls/text/ThemedText';
import { useHighlight } from '../../../controls/useHighlight';
import { useTheme } from '../../../theme/ThemeProvider';
import { TOKENS } from '../../../theme/tokens';

interface SendButtonProps {
  label: string;
  enabled: boolean;
  busy: boolean;
  comfortable: boolean;
  onPress: () => void;
  testID?: string;
}

export function SendButton({ label, enabled, busy, comfortable, onPress, testID }: SendButtonProps) {
  const { text, surface, neutralBg, textMuted } = useTheme();
  const { focusRing, handlers } = useHighlight();
  const color = enabled ? surface : textMuted;
  return (
    <Pressable
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-disabled={!enabled}
      aria-busy={busy}
      disabled={!enabled}
      hitSlop={2}
      onPress={onPress}
      {...handlers}
      style={({ pressed }) => [
        styles.button,
        comfortable && styles.comfortable,
        { backgroundColor: enabled ? text : neutralBg },
        pressed && styles.pressed,
        focusRing,
      ]}
    >
      {busy ? <BusyMark color={color} /> : <Icon name="send" size={comfortable ? 20 : 16} color={color} />}
      <ThemedText variant="label" style={{ color }}>
        {label}
      </ThemedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: 40,
    marginVertical: 2,
    paddingHorizontal: 14,
    borderRadius: TOKENS.radius.pill,
  },
  comfortable: { minHeight: TOKENS.touchTarget, marginVertical: 0, paddingHorizontal: TOKENS.space[4] },
  pressed: { opacity: 0.86 },
});
